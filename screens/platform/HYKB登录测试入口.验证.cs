/*
 * Carries an account reported by the SDK through the checks that open the game panel. 处理用户 sifts
 * the callback and, once the save side accepts the account, starts 验证步骤. That coroutine reads the
 * age bracket, logs in to the server, stores the session and marks admission, strictly in that
 * order. A step that fails leaves a status text and the game panel is not shown.
 */
using Ink;

namespace 青砚山;

public sealed partial class HYKB登录测试入口
{
    /// <summary>
    /// The order of the tests matters: a callback for an account that is no longer current is
    /// dropped before its credentials are judged, so it cannot change the status text.
    /// </summary>
    void 处理用户(快爆用户? 用户)
    {
        if (用户 == null) 设置状态("登录成功，但没有获取到用户信息");
        else if (商店.当前用户?.用户ID != 用户.用户ID) Log.Warning("[HYKB登录] 已忽略过期SDK账号回调: {0}", 用户.用户ID);
        else if (string.IsNullOrWhiteSpace(用户.用户ID) || string.IsNullOrEmpty(用户.AccessToken))
        {
            Log.Warning("[HYKB登录] SDK未返回完整账号凭证，无法验证服务器账号");
            设置状态("账号验证失败，请稍后重试");
        }
        else if (!账号存档上下文.尝试接受渠道账号(账号存档上下文.快爆提供方, 用户.用户ID, out string? 错误)) 设置状态(错误);
        else
        {
            作罢(null);
            // The same user logging in again keeps the session; only a different ID wipes it.
            if (服务器会话状态.ProviderUserId != 用户.用户ID)
            {
                // 上一个人的会话和名字不留给下一个人。
                服务器会话状态.重置();
                游戏账户状态.清除();
            }
            Log.Info("[HYKB登录] SDK登录成功 | 用户ID：{0} | 昵称：{1}", 用户.用户ID, 用户.昵称);
            验证中 = Run(验证步骤(用户));
        }
    }

    IEnumerator<Wait> 验证步骤(快爆用户 用户)
    {
        设置状态("正在读取防沉迷年龄段...");
        Task<int> 年龄段 = 商店.读取年龄段();
        yield return Wait.Until(() => 年龄段.IsCompleted);
        // The task must have succeeded and returned one of these four values; a result of 12, for
        // instance, is refused just like a failed read.
        if (年龄段 is not { IsCompletedSuccessfully: true, Result: 0 or 8 or 16 or 18 })
        {
            Log.Warning("[HYKB防沉迷] 年龄段读取失败 {0}", 年龄段.Exception?.InnerException?.Message ?? $"未知年龄段：{年龄段.Result}");
            设置状态("防沉迷信息获取失败，请重新登录");
            yield break;
        }

        设置状态("正在验证账号...");
        HYKB服务器登录响应? 响应 = null;
        string? 错误 = null;
        yield return Wait.For(HYKB服务器登录客户端.登录(用户, (答复, 缘由) => (响应, 错误) = (答复, 缘由)));
        // The account may have changed during the wait; an answer for the earlier one is dropped
        // without touching session or status.
        if (商店.当前用户?.用户ID != 用户.用户ID) yield break;
        if (响应 == null)
        {
            Log.Warning("[HYKB服务器] 登录验证失败 {0}", 错误);
            设置状态("账号验证失败，请稍后重试");
        }
        else if (!服务器会话状态.设置(响应.session_token, 响应.player_id, 用户.用户ID, out 错误)) 设置状态(错误);
        else
        {
            // The session was already stored by the condition above. Admission is marked first
            // because the gate on the next line is read after it.
            HYKB防沉迷守护.标记准入通过(用户.用户ID!, 年龄段.Result);
            if (HYKB防沉迷守护.已允许进入游戏)
            {
                游戏账户状态.设置(用户.昵称, 头像地址: null);
                显示游戏面板(true);
                设置状态("登录及防沉迷验证通过");
                Log.Info("[HYKB服务器] 登录成功 | playerId={0} | playerName={1} | ageStage={2}", 响应.player_id, 响应.player_name, 年龄段.Result);
            }
            else
            {
                // The gate stayed shut, so both the server authorization and the admission mark
                // are taken back.
                服务器会话状态.清除服务器授权(响应.session_token);
                HYKB防沉迷守护.撤销准入();
                设置状态("防沉迷准入校验未完成，请重新登录");
            }
        }
    }
}
