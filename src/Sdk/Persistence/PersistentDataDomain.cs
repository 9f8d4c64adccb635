using System.Collections.Concurrent;
using System.Collections.Generic;
using System.Threading;
using System.Threading.Tasks;
using Tervin.Quassel.Tools;
using Tervin.Quassel.Tools.Misc;

namespace Tervin.Quassel.Core;

partial class PersistentData
{
    /// <summary>One file of values. Changes are collected for a moment, then the whole file is written anew.</summary>
    sealed class PersistentDataDomain
    {
        const int CollectingDelay = 100;
        const int RetryDelay = 2000;
        const int QuickAttempts = 3;

        readonly string _name;
        readonly PersistentDataFile _file;
        readonly ConcurrentDictionary<string, object> _values = [];

        /// <summary>Orders the changes of the values and the decision to save them; always taken before the other lock.</summary>
        readonly object _valuesLock = new();
        readonly object _writeStatusLock = new();

        /// <summary>Ends the current delay early.</summary>
        readonly SemaphoreSlim _haste = new(0, 1);

        WriteStatus _writeStatus;
        int _failedAttempts;

        public PersistentDataDomain(string name)
        {
            _name = name;
            _file = new PersistentDataFile(Folder, name);
            Load();
        }

        enum WriteStatus
        {
            Idle,
            Collecting,
            Writing,

            /// <summary>Something changed during the writing, so one more save is owed.</summary>
            Pending,
        }

        public IEnumerable<string> Files => _file.Paths;

        public bool IsFailing { get; private set; }

        public bool HasUnsaved => _writeStatus != WriteStatus.Idle;

        /// <summary>Whether a save is owed that there is hope for.</summary>
        public bool IsSaving => HasUnsaved && _failedAttempts < QuickAttempts;

        public void Load()
        {
            lock (_valuesLock)
            {
                _values.Clear();
                foreach (var (key, value) in _file.Load(_name))
                    _values[key] = value;
            }
        }

        public void Set(string key, object value)
        {
            if (!IsPrimitiveOrString(value.GetType()))
                value = QuasselJson.Serialize(value);
            lock (_valuesLock)
            {
                if (_values.TryGetValue(key, out var known) && known.Equals(value))
                    return;
                _values[key] = value;
                ScheduleSave();
            }
        }

        public bool TryGet(string key, out object? value) => _values.TryGetValue(key, out value);

        public void Delete(string key)
        {
            lock (_valuesLock)
            {
                if (_values.TryRemove(key, out _))
                    ScheduleSave();
            }
        }

        public void Clear()
        {
            lock (_valuesLock)
            {
                if (_values.IsEmpty)
                    return;
                _values.Clear();
                ScheduleSave();
            }
        }

        /// <summary>Hurries the save that waits, if any, and gives one that failed a new chance.</summary>
        public void SaveImmediate()
        {
            lock (_writeStatusLock)
            {
                if (_writeStatus == WriteStatus.Idle)
                    return;
                _failedAttempts = 0;
                if (_haste.CurrentCount == 0)
                    _haste.Release();
            }
        }

        void ScheduleSave()
        {
            lock (_writeStatusLock)
            {
                if (_writeStatus == WriteStatus.Writing)
                    _writeStatus = WriteStatus.Pending;
                if (_writeStatus != WriteStatus.Idle)
                    return;
                _writeStatus = WriteStatus.Collecting;
            }
            Task.Run(SaveContentAsync);
        }

        async Task SaveContentAsync()
        {
            do
                await _haste.WaitAsync(_failedAttempts < QuickAttempts ? CollectingDelay : RetryDelay).ConfigureAwait(false);
            while (!Finish(await _file.SaveAsync(TakeContent(), _failedAttempts + 1).ConfigureAwait(false)));
        }

        /// <summary>The whole domain as text, or none when it is empty. Later changes belong to the next save.</summary>
        string? TakeContent()
        {
            lock (_valuesLock)
            {
                lock (_writeStatusLock)
                    _writeStatus = WriteStatus.Writing;
                return _values.IsEmpty ? null : QuasselJson.Serialize(_values);
            }
        }

        /// <summary>Whether nothing is owed any more.</summary>
        bool Finish(bool isSaved)
        {
            lock (_writeStatusLock)
            {
                _failedAttempts = isSaved ? 0 : _failedAttempts + 1;
                if (IsFailing ? isSaved : _failedAttempts == QuickAttempts)
                {
                    IsFailing = !isSaved;
                    MainThreadDispatcher.Enqueue(UpdateFailing);
                }

                var isDone = isSaved && _writeStatus == WriteStatus.Writing;
                _writeStatus = isDone ? WriteStatus.Idle : WriteStatus.Collecting;
                if (isDone)
                    _haste.Wait(0);
                return isDone;
            }
        }
    }
}
