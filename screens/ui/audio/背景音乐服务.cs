/*
 * Loops one track on a node that outlives scene changes, restarts it on each scene load and copies
 * the saved volume every frame, so a changed setting is soon heard.
 */
using Ink;

namespace 青砚山;

/// <summary>循环的背景音乐；每换一个场景从头放起，原来的慢慢淡去。</summary>
public sealed class 背景音乐服务 : Behaviour
{
    SoundPlayer 音源 = null!;

    [AfterFirstScene]
    static void 初始化() => Scene.Keep(new Node("背景音乐服务")).Add<背景音乐服务>();

    protected override void OnCreated()
    {
        音源 = Node.Add<SoundPlayer>();
        (音源.Sound, 音源.Loops, 音源.FadeSeconds, 音源.Volume) = (Sound.Load("音乐/背景音乐/背景音乐_1"), true, 2, 音频设置.音乐音量);
        音源.Play();
        Scene.Loaded += 从头播放;
    }

    /// <summary>
    /// Scene.Loaded is static and would otherwise go on calling a destroyed component.
    /// </summary>
    protected override void OnDestroyed() => Scene.Loaded -= 从头播放;

    protected override void OnUpdate() => 音源.Volume = 音频设置.音乐音量;

    void 从头播放(string 场景) => 音源.Play();
}
