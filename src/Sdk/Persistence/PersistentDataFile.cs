using System;
using System.Collections.Generic;
using System.IO;
using System.IO.Compression;
using System.Linq;
using System.Text;
using System.Threading.Tasks;
using Tervin.Engine;
using Tervin.Quassel.Core.Tools;
using Tervin.Quassel.Tools;
using Tervin.Quassel.Tools.Misc;

namespace Tervin.Quassel.Core;

partial class PersistentData
{
    /// <summary>
    /// The file of one domain: JSON, compressed and enciphered. It is written beside the old one and checked before it takes its
    /// place, so that whatever happens one whole file remains. A copy of it helps where the disk spoils it later.
    /// </summary>
    internal sealed class PersistentDataFile
    {
        /// <summary>
        /// Far more characters than any player's record has. A small file can claim to hold gigabytes, so reading ends here; and what
        /// could not be read again is not written.
        /// </summary>
        public const int LargestContent = 16 << 20;

        /// <summary>What the name of each copy ends with.</summary>
        public const string CopySuffix = ".copy";

        const int LongestName = 100;
        const int ReportedAttempts = 3;

        /// <summary>Files written with another suffix cannot be read.</summary>
        const string KeySuffix = "4718";

        readonly string _folder;
        readonly string _filePath;
        readonly string _tmpFilePath;
        readonly string _copyPath;

        public PersistentDataFile(string folder, string name)
        {
            _folder = folder;
            Key = Convert.ToBase64String(Encoding.UTF8.GetBytes(name)) + KeySuffix;
            _filePath = Path.Combine(folder, FormatFileName(name));
            _tmpFilePath = _filePath + ".tmp";
            _copyPath = _filePath + CopySuffix;
        }

        public string Key { get; }

        public IEnumerable<string> Paths => [_filePath, _tmpFilePath, _copyPath];

        public Dictionary<string, object> Load(string domain)
        {
            try
            {
                if (TryLoadFile(_tmpFilePath) is { } rescued)
                {
                    // The last save was complete but for its last step.
                    Log.Warning(Tag.DATA, "Recovered PersistentData domain from tmp file: " + domain);
                    FinishSave();
                    return rescued;
                }
                SetAside(_tmpFilePath);
                if (TryLoadFile(_filePath) is { } values)
                    return values;
                var wasThere = SetAside(_filePath);
                if (TryLoadFile(_copyPath) is { } copied)
                {
                    Log.Error(Tag.DATA, $"The domain {domain} was damaged or gone. Its copy has taken its place.");
                    SavedFiles.Patiently(() => File.Copy(_copyPath, _filePath, overwrite: true));
                    Tell(SavedFileFault.Replaced);
                    return copied;
                }
                if (wasThere)
                {
                    Log.Error(Tag.DATA, $"The domain {domain} was damaged and begins anew. Its file is kept as {_filePath}.corrupted");
                    Tell(SavedFileFault.Damaged);
                }
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
            {
                LoseReach(_filePath, exception);
            }
            return [];
        }

        /// <summary>Replaces the file, or removes it when there is no content. Gives what kept it from that, if anything.</summary>
        public async Task<Exception?> SaveAsync(string? content, int attempt)
        {
            var step = $"Failed to create directory '{_folder}' for saving PersistentData: ";
            var isWhole = false;
            try
            {
                Directory.CreateDirectory(_folder);
                if (content == null)
                {
                    step = "Failed to delete files in empty content case: ";
                    // In this order, since one of the others that stayed alone would bring everything back.
                    File.Delete(_copyPath);
                    File.Delete(_tmpFilePath);
                    File.Delete(_filePath);
                    return null;
                }

                step = $"Failed to write temp file '{_tmpFilePath}' (attempt {attempt}): ";
                if (content.Length > LargestContent)
                    throw TooLarge();
                var bytes = QuasselEncryption.Encrypt(Compress(content), Key);
                await AsyncFileWriter.WriteAllBytesAsync(_tmpFilePath, bytes).ConfigureAwait(false);

                step = $"Temp file validation failed (attempt {attempt}): ";
                if (!File.ReadAllBytes(_tmpFilePath).AsSpan().SequenceEqual(bytes))
                    throw new IOException(_tmpFilePath);

                isWhole = true;
                step = $"Failed to finalize save (tmp: '{_tmpFilePath}', target: '{_filePath}'): ";
                File.Move(_tmpFilePath, _filePath, overwrite: true);
                KeepCopy(bytes);
                return null;
            }
            catch (Exception exception)
            {
                // Whatever went wrong, the save stays owed. It may fail for hours, so only its beginning is told.
                if (attempt <= ReportedAttempts)
                    LogException(step + exception.Message);
                if (attempt == ReportedAttempts)
                    LogException("All 3 save attempts failed, keeping original file: " + _filePath);
                if (!isWhole)
                    TryDelete(_tmpFilePath);
                return exception;
            }
        }

        // The file itself is safe by now. An old copy must not stay: it holds what may have been deleted since.
        void KeepCopy(byte[] bytes)
        {
            try
            {
                File.WriteAllBytes(_copyPath, bytes);
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
            {
                TryDelete(_copyPath);
            }
        }

        // Half a file helps nobody, and on a full disk others need its room. One that stays is set aside by the next load.
        static void TryDelete(string path)
        {
            try
            {
                File.Delete(path);
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
            {
                Log.Warning(Tag.DATA, $"{path} cannot be deleted: {exception.Message}");
            }
        }

        /// <summary>The values in a file, or none when it is missing or holds anything but a whole domain. Fails when it cannot be read.</summary>
        Dictionary<string, object>? TryLoadFile(string path)
        {
            if (SavedFiles.Read(path) is not { } bytes)
                return null;
            try
            {
                return Read(bytes);
            }
            catch (Exception exception)
            {
                LogException($"Failed to load PersistentData file '{path}': {exception.Message}");
                return null;
            }
        }

        /// <summary>The values in a file's bytes, or none when they are anything but a whole domain.</summary>
        public Dictionary<string, object>? Read(byte[] bytes) => Parse(Decompress(QuasselEncryption.Decrypt(bytes, Key)));

        /// <summary>Keeps a file that makes no sense under another name. Returns whether there was one.</summary>
        bool SetAside(string path)
        {
            if (!File.Exists(path))
                return false;
            try
            {
                SavedFiles.Patiently(() => File.Move(path, path + ".corrupted", overwrite: true));
            }
            catch (Exception exception)
            {
                LogException($"Failed to backup corrupted file '{path}': {exception.Message}");
                // A draft that was never finished is no loss, and the next save replaces it.
                if (path != _tmpFilePath)
                    throw;
            }
            return true;
        }

        void FinishSave()
        {
            try
            {
                SavedFiles.Patiently(() => File.Move(_tmpFilePath, _filePath, overwrite: true));
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
            {
                LogException($"Failed to finalize recovery (tmp: '{_tmpFilePath}', target: '{_filePath}'): {exception.Message}");
            }
        }

        /// <summary>The file must stay as it is, so nothing is saved any more.</summary>
        public static void LoseReach(string path, Exception exception)
        {
            SavedFiles.AreKept = false;
            Log.Error(Tag.DATA, $"{path} is out of reach, so nothing is kept in this run: {exception.Message}");
            Tell(SavedFileFault.OutOfReach);
        }

        // Domains are loaded on any thread.
        static void Tell(SavedFileFault fault) => MainThreadDispatcher.Enqueue(() => SavedFiles.Tell(fault));

        /// <summary>The values in a domain's text, or none when it is anything but a whole domain.</summary>
        public Dictionary<string, object>? Parse(string json)
        {
            // A domain without values has no file, so an empty object is damage like everything else.
            if (!json.StartsWith('{') || QuasselJson.Deserialize<Dictionary<string, object?>>(json) is not { Count: > 0 } members)
                return null;
            // Lists and maps are kept as their text, like everything that is no plain value.
            return members.Where(member => member.Value != null).ToDictionary(
                member => member.Key,
                member => IsPrimitiveOrString(member.Value!.GetType()) ? member.Value : QuasselJson.Serialize(member.Value));
        }

        static byte[] Compress(string content)
        {
            using var compressed = new MemoryStream();
            using (var gzip = new GZipStream(compressed, CompressionLevel.Optimal))
                gzip.Write(Encoding.UTF8.GetBytes(content));
            return compressed.ToArray();
        }

        static string Decompress(byte[] bytes)
        {
            if (bytes is not [0x1F, 0x8B, ..])
                return Encoding.UTF8.GetString(bytes);
            using var gzip = new GZipStream(new MemoryStream(bytes), CompressionMode.Decompress);
            using var content = new MemoryStream();
            var part = new byte[16 << 10];
            for (int length; (length = gzip.Read(part)) > 0;)
            {
                content.Write(part, 0, length);
                if (content.Length > LargestContent)
                    throw TooLarge();
            }
            return Encoding.UTF8.GetString(content.GetBuffer(), 0, (int)content.Length);
        }

        static InvalidDataException TooLarge() => new($"It holds more than {LargestContent} characters.");

        static string FormatFileName(string name)
        {
            name = string.Concat(name.Split(Path.GetInvalidFileNameChars())).Trim();
            return name == "" ? DEFAULT_DOMAIN : name.Length > LongestName ? name[..LongestName] : name;
        }
    }
}
