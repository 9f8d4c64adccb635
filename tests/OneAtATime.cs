using Xunit.Sdk;
using Xunit.v3;

// The engine keeps one running program for the whole process, so tests take turns.
[assembly: Parallelization(Mode = ParallelMode.None)]
