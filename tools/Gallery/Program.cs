namespace Velk.Gallery;

static class Program
{
    static int Main() => 0;
}
