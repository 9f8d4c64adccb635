/*
 * Plays effects and music as far as the player's two switches allow. An effect goes to a pooled
 * source, either at once or through a queue that a single routine empties. Music has two sources,
 * and starting one fades out the other; while music is off only the choice is kept, and the switch
 * handler starts it later. Running fades are kept by source, so that a new piece, a stop or a
 * switch can break them off or finish them. Until Initialize has read the settings both switches
 * count as off.
 */
using System.Collections;
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Settings;

namespace Tervin.Trellan.Audio;

/// <summary>
/// Lives as long as the program. Effects of one loudness and pitch share a source, over which any number may sound;
/// the two kinds of music fade into each other.
/// </summary>
public sealed class AudioPlayer : Component, IInitializable, IAudioPlayer
{
    const float SOUND_OFF_FADE_DURATION = 0.3f;
    const float MusicChangeDuration = 1.7f;

    public static readonly Template<AudioPlayer> Template = new(nameof(AudioPlayer), static (player, ui) =>
    {
        player._mainMusic = ui.Add<SoundSource>("MainMusic");
        player._gameplayMusic = ui.Add<SoundSource>("GameplayMusic");
        player._activeMusic = player._mainMusic;
    });

    [Resolve] readonly UserSettings _userSettings = null!;

    /// <summary>
    /// Volume and hold flag are set once, when a source is made, so they must be part of the key: a
    /// sound at volume 0.5 never changes one at 1 that is still heard.
    /// </summary>
    readonly Dictionary<(float Pitch, float Volume, bool IsAboveHolds), SoundSource> _sfxPool = [];
    /// <summary>
    /// An entry means that the source is on its way to being stopped. It goes when the fade
    /// completes or CancelFade takes it out.
    /// </summary>
    readonly Dictionary<SoundSource, Tween> _fades = [];
    readonly Queue<(AudioData Data, float Spacing)> _queuedSfx = [];
    SoundSource _mainMusic = null!;
    SoundSource _gameplayMusic = null!;
    SoundSource _activeMusic = null!;
    AudioData? _currentMusicData;
    Routine? _queue;
    bool _musicEnabled;
    bool _soundEnabled;

    public void Initialize()
    {
        _musicEnabled = _userSettings.GetMusicStatus();
        _soundEnabled = _userSettings.GetSoundStatus();
        this.FollowEvent<MusicSettingChangedEvent>(OnMusicSwitched);
        this.FollowEvent<SoundSettingChangedEvent>(OnSoundSwitched);
    }

    public void PlayMainMusic(AudioData? data) => PlayMusic(data, _mainMusic, _gameplayMusic);

    public void PlayGameplayMusic(AudioData? data) => PlayMusic(data, _gameplayMusic, _mainMusic);

    public void PlaySfx(AudioData? data)
    {
        // The switch is asked first, so no clip is loaded while sound is off.
        if (_soundEnabled && data?.Clip is { } clip)
            SourceFor(data).PlayOnce(clip, pitch: data.Pitch);
    }

    public void PlayQueuedSfx(AudioData? data, float spacing, int maxQueuedCount)
    {
        if (!_soundEnabled || data?.Clip == null)
            return;
        // With a limit of 2 and two waiting, the oldest goes and the count stays 2. A limit of 0
        // or less means none.
        if (maxQueuedCount > 0 && _queuedSfx.Count >= maxQueuedCount)
            _queuedSfx.Dequeue();
        _queuedSfx.Enqueue((data, spacing));
        // A routine that still runs will reach the new entry by itself; a second one would play
        // the queue at double pace.
        if (_queue is not { IsRunning: true })
            _queue = StartRoutine(PlayQueue());
    }

    public void ClearQueuedSfx()
    {
        _queue?.Stop();
        _queuedSfx.Clear();
    }

    public void StopMusic(float fadeDuration)
    {
        _currentMusicData = null;
        CancelFade(_activeMusic);
        if (fadeDuration > 0)
            FadeOut(_activeMusic, fadeDuration);
        else
            _activeMusic.Stop();
    }

    void PlayMusic(AudioData? data, SoundSource source, SoundSource other)
    {
        if (data?.Clip is not { } clip)
            return;
        // Remembered also while music is off, for the moment when it is switched on.
        _currentMusicData = data;
        _activeMusic = source;
        if (!_musicEnabled)
            return;

        CancelFade(source);
        // A fade already running is left alone: started again at volume 0.4, it would take 0.4 for
        // the volume to restore.
        if (other.IsPlaying && !_fades.ContainsKey(other))
            FadeOut(other, MusicChangeDuration);
        // A fade that was broken off can leave the volume partway down, so it is set even when the
        // same clip plays on and the method returns below.
        source.Volume = data.Volume;
        if (source.Clip == clip && source.IsPlaying)
            return;
        source.Clip = clip;
        source.Pitch = data.Pitch;
        source.Loops = true;
        source.Play();
    }

    SoundSource SourceFor(AudioData data)
    {
        var key = (data.Pitch, data.Volume, data.IsAboveHolds);
        if (_sfxPool.TryGetValue(key, out var source))
            return source;
        source = new SceneObject($"SfxSource_{_sfxPool.Count}", Object).Add<SoundSource>();
        source.Volume = data.Volume;
        source.IsAboveHolds = data.IsAboveHolds;
        return _sfxPool[key] = source;
    }

    IEnumerator PlayQueue()
    {
        while (_queuedSfx.TryDequeue(out var next))
        {
            PlaySfx(next.Data);
            // The wait follows the sound, so the spacing belongs to the entry just played and
            // holds back the next one.
            yield return next.Spacing > 0 ? Wait.RealSeconds(next.Spacing) : null;
        }
    }

    void FadeOut(SoundSource source, float seconds)
    {
        // Remembered because the fade ends at 0. It is put back only after the stop, so the source
        // is ready for its next sound without being heard again.
        var volume = source.Volume;
        _fades[source] = source.FadeTo(0, seconds).With(Eases.Linear).InRealTime().OnComplete(() =>
        {
            source.Stop();
            source.Volume = volume;
            _fades.Remove(source);
        });
    }

    void CancelFade(SoundSource source)
    {
        if (_fades.Remove(source, out var fade))
            fade.Kill();
    }

    void OnMusicSwitched(MusicSettingChangedEvent change)
    {
        _musicEnabled = change.Enabled;
        // Resuming fits only if the paused clip is still the wanted one. If another was chosen
        // while music was off, PlayMusic starts it; after StopMusic there is no data, and
        // PlayMusic returns at once.
        if (!change.Enabled)
            _activeMusic.Pause();
        else if (_activeMusic.IsPaused && _activeMusic.Clip == _currentMusicData?.Clip && !_fades.ContainsKey(_activeMusic))
            _activeMusic.Resume();
        else
            PlayMusic(_currentMusicData, _activeMusic, _activeMusic == _mainMusic ? _gameplayMusic : _mainMusic);
    }

    void OnSoundSwitched(SoundSettingChangedEvent change)
    {
        _soundEnabled = change.Enabled;
        if (!change.Enabled)
            ClearQueuedSfx();
        // Completing or starting a fade changes only the table of fades, not the pool, so the pool
        // can be walked meanwhile.
        foreach (var source in _sfxPool.Values)
        {
            // What still fades must not take along what is played from now on.
            if (_fades.TryGetValue(source, out var fade))
                fade.Complete();
            else if (!change.Enabled && source.IsPlaying)
                FadeOut(source, SOUND_OFF_FADE_DURATION);
        }
    }
}
