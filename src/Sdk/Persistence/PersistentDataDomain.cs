using System;
using System.Collections.Concurrent;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Threading;
using System.Threading.Tasks;
using Tervin.Engine;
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
        const int PatientAttempts = (int)(SavedFiles.LongestHold / SavedFiles.Pause);
        const int LargestEmptyFile = 100;

        /// <summary>Counts how often the domain changed together with others; what has the higher number is newer.</summary>
        const string NumberKey = "QZL.Together";

        readonly PersistentDataFile _file;
        readonly ConcurrentDictionary<string, object> _values = [];

        /// <summary>Orders the changes of the values and the decision to save them; always taken before the other lock.</summary>
        readonly object _valuesLock = new();
        readonly object _writeStatusLock = new();

        /// <summary>Ends the current delay early.</summary>
        readonly SemaphoreSlim _haste = new(0, 1);

        WriteStatus _writeStatus;
        int _failedAttempts;
        bool _isHeld;
        int _takenNumber;
        bool _isChangedTogether;
        volatile bool _isTravelling;
        volatile bool _isOver;

        public PersistentDataDomain(string name)
        {
            Name = name;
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

        public string Name { get; }

        public int Number => _values.TryGetValue(NumberKey, out var number) ? ConvertTo<int>(number) : 0;

        /// <summary>Whether the preferences hold content that the domain's own file may not have yet.</summary>
        public bool IsTravelling
        {
            get => _isTravelling;
            set => _isTravelling = value;
        }

        public IEnumerable<string> Files => _file.Paths;

        /// <summary>What has been kept in it, without what the domain notes for itself.</summary>
        public IEnumerable<string> Keys => _values.Keys.Where(static key => key != NumberKey);

        public bool IsFailing { get; private set; }

        public bool HasUnsaved => _writeStatus != WriteStatus.Idle;

        /// <summary>Whether a save is owed that there is hope for.</summary>
        public bool IsSaving => HasUnsaved && IsTriedSoon;

        bool IsTriedSoon => _failedAttempts < (_isHeld ? PatientAttempts : QuickAttempts);

        /// <summary>Whether a file holds only the number of its last common change, and nothing of it is on its way any more.</summary>
        public static bool IsEmpty(string path, byte[] content)
        {
            var name = Path.GetFileName(path);
            return content.Length <= LargestEmptyFile && !Travelling.ContainsKey(name)
                && TryRead(new PersistentDataFile(Folder, name), content) is { Count: 1 } values && values.ContainsKey(NumberKey);
        }

        /// <summary>Whether any of a domain's files holds one of this name: each is enciphered with its own.</summary>
        public static bool IsThere(string name)
        {
            var file = new PersistentDataFile(Folder, name);
            try
            {
                return Travelling.ContainsKey(name) || file.Paths.Any(path => SavedFiles.Read(path) is { } content && TryRead(file, content) != null);
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
            {
                // Loading it tells what is wrong.
                return true;
            }
        }

        static Dictionary<string, object>? TryRead(PersistentDataFile file, byte[] content)
        {
            try
            {
                return file.Read(content);
            }
            catch (Exception)
            {
                // Whoever asks for the domain will find out.
                return null;
            }
        }

        public void Load()
        {
            lock (_valuesLock)
            {
                Replace(_file.Load(Name));
                if (!SavedFiles.AreKept || !Travelling.TryGetValue(Name, out var content))
                    return;
                _isTravelling = true;
                var savedNumber = Number;
                if (ReadTravelling(content) is var (newer, number) && number > savedNumber)
                {
                    Replace(newer);
                    ScheduleSave();
                    return;
                }
                MainThreadDispatcher.Enqueue(() => EndTravel(this, savedNumber));
            }
        }

        // What arrives damaged is worth nothing: then the domain's own file counts.
        (Dictionary<string, object> Values, int Number)? ReadTravelling(string content)
        {
            try
            {
                return _file.Parse(content) is { } values ? (values, ConvertTo<int>(values[NumberKey])) : null;
            }
            catch (Exception exception)
            {
                LogException($"What was saved together with {Name} is damaged: {exception.Message}");
                return null;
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
                var number = Number;
                if (_values.Count == (number > 0 ? 1 : 0))
                    return;
                _values.Clear();
                // Without its number, what is still on its way would look newer.
                if (number > 0)
                    _values[NumberKey] = number;
                ScheduleSave();
            }
        }

        /// <summary>The whole domain as text if it has changed together with others; it must get to the disk with them.</summary>
        public string? TakeChangedTogether()
        {
            lock (_valuesLock)
            {
                if (!_isChangedTogether)
                    return null;
                _isChangedTogether = false;
                _isTravelling = true;
                _values[NumberKey] = Number + 1;
                ScheduleSave();
                return QuasselJson.Serialize(_values);
            }
        }

        /// <summary>Hurries the save that waits, if any, and gives one that failed a new chance.</summary>
        public void SaveImmediate()
        {
            lock (_writeStatusLock)
                _failedAttempts = 0;
            Hurry();
        }

        public void Hurry()
        {
            lock (_writeStatusLock)
            {
                if (_writeStatus == WriteStatus.Idle)
                    return;
                if (_haste.CurrentCount == 0)
                    _haste.Release();
            }
        }

        /// <summary>Gives up what could not be saved so far: the next run of the program may have written something newer.</summary>
        public void End() => _isOver = true;

        void Replace(Dictionary<string, object> values)
        {
            _values.Clear();
            foreach (var (key, value) in values)
                _values[key] = value;
        }

        void ScheduleSave()
        {
            if (!SavedFiles.AreKept)
                return;
            if (_isTogether)
            {
                _isChangedTogether = true;
                return;
            }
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
            {
                await _haste.WaitAsync(IsTriedSoon ? CollectingDelay : RetryDelay).ConfigureAwait(false);
                if (_isOver)
                    return;
            }
            while (!Finish(await TrySaveAsync().ConfigureAwait(false)));
        }

        async Task<bool> TrySaveAsync()
        {
            var content = TakeContent();
            // Asked first: they may have become free by the time that they are known to have failed.
            var isHeld = Preferences.IsHeld;
            // What changed with this domain must be on the disk before it, and twice: should the preferences be damaged now, the ones
            // saved before take their place, and a gift must not be gone from them while this file says that it was taken.
            if (_isTravelling && (Preferences.IsFailing || !Preferences.KeepTwice()))
            {
                _isHeld = isHeld || Preferences.IsHeld;
                return false;
            }
            var failure = SavedFiles.AreKept ? await _file.SaveAsync(content, _failedAttempts + 1).ConfigureAwait(false) : null;
            if (failure == null)
                return true;
            _isHeld = SavedFiles.IsWaitedFor(failure, 0);
            return false;
        }

        /// <summary>The whole domain as text, or none when it is empty. Later changes belong to the next save.</summary>
        string? TakeContent()
        {
            lock (TogetherLock)
                lock (_valuesLock)
                {
                    lock (_writeStatusLock)
                        _writeStatus = WriteStatus.Writing;
                    _takenNumber = Number;
                    return _values.IsEmpty ? null : QuasselJson.Serialize(_values);
                }
        }

        /// <summary>Whether nothing is owed any more.</summary>
        bool Finish(bool isSaved)
        {
            lock (_writeStatusLock)
            {
                _failedAttempts = isSaved ? 0 : _failedAttempts + 1;
                if (IsFailing ? isSaved : !isSaved && !IsTriedSoon)
                {
                    IsFailing = !isSaved;
                    MainThreadDispatcher.Enqueue(UpdateFailing);
                }
                if (isSaved && _isTravelling)
                {
                    var number = _takenNumber;
                    MainThreadDispatcher.Enqueue(() => EndTravel(this, number));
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
