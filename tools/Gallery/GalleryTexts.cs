using Tervin.Quassel.Core;
using Tervin.Trellan.General;

namespace Velk.Gallery;

/// <summary>Lets the pieces speak as they do in the game.</summary>
static class GalleryTexts
{
    public static void Register() => DeveloperData.Instance.LocalizationData = LanguageCatalogProvider.Load().TextTables();
}
