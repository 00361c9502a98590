/*
 * Finds a usable tree at start and makes it the live one. 加载 tidies an interrupted write, then
 * reads, unseals, parses and verifies the main file and backups in turn; 完成加载 initialises the
 * first good tree and writes it back if needed. With no save present a new one is begun, otherwise
 * the game is locked and the remaining files are listed. 恢复备份 accepts only names from that list,
 * so it depends on a load having run. 存档候选缓存 and 加载失败原因 carry results between these steps.
 */
using Ink;

namespace 青砚山;

/// <summary>启动时的读档：先主档，再依次看备份，第一个能用的成为数据树。</summary>
public partial class 存档系统
{
    /// <summary>
    /// Compared as well as shown: 加载 and 尝试主档与备份 test the failure reason against this text to tell
    /// an unwritable disk from a bad save.
    /// </summary>
    const string 无法写入新格式 = "旧存档已迁移到内存，但写入新格式失败";

    readonly List<存档候选信息> 存档候选缓存 = [];
    bool _本次加载需要迁移保存;

    /// <summary>主存档坏了，用的是这时存下的备份；主存档好好的就为空。</summary>
    public DateTime? 换上的备份 { get; private set; }

    /// <summary>上次读档看过而没有用成的文件，按查看的次序。</summary>
    public IReadOnlyList<存档候选信息> 存档候选列表 => 存档候选缓存;

    bool 加载()
    {
        存档候选缓存.Clear();
        // Must come before the first read, because after a cut-off write the main file may exist
        // only under a leftover name.
        收拾中断的写入();
        if (尝试主档与备份())
        {
            清理(() => Disk.Delete(获取存档路径(文件.备份(存档文件名.最大备份数 + 1)))); // 从前的版本多留一份
            return true;
        }
        // When only the write-back failed, a good save exists and the others are already listed,
        // so neither a new game nor a second listing is wanted.
        if (加载失败原因 != 无法写入新格式)
        {
            if (!存在存档文件())
            {
                if (初始化存档()) return true;
                加载失败原因 = "新存档初始化或写入失败";
            }
            else
            {
                查看其余存档();
                加载失败原因 = "检测到已有存档文件，但主存档和所有备份均未通过当前模式校验";
                Log.Error(加载失败原因);
            }
        }
        锁定并求助(加载失败原因);
        return false;
    }

    bool 尝试主档与备份()
    {
        foreach (string 文件名 in 文件.主档和备份)
        {
            bool 是备份 = 文件名 != 文件.主档;
            // A missing backup is passed over silently, while a missing main file goes on and is
            // entered in the candidate list.
            if (是备份 && !File.Exists(获取存档路径(文件名))) continue;
            if (尝试加载文件(文件名) is not { } 树) continue;

            Log.Info(是备份 ? "主存档不可用，自动加载备份: {0}" : "主存档加载成功: {0}", 是备份 ? 文件名 : 存档目录);
            数据 = 树;
            // Taken before 完成加载, whose save rotates the backups and may put another file under
            // this name.
            DateTime 存于 = File.GetLastWriteTime(获取存档路径(文件名));
            if (尝试完成加载(从备份恢复: 是备份))
            {
                if (是备份) 换上的备份 = 存于;
                return true;
            }

            // The file itself was read and verified, so it is listed as valid and can still be
            // chosen in 恢复备份.
            添加候选(文件名, 有效: true, 加载失败原因, 树);
            // 文件是好的，只是磁盘写不进去：换更旧的备份只会丢掉进度。
            if (加载失败原因 == 无法写入新格式)
            {
                查看其余存档();
                return false;
            }
        }
        return false;
    }

    /// <summary>不能用的返回空，原因记入候选列表。</summary>
    游戏数据? 尝试加载文件(string 文件名)
    {
        _本次加载需要迁移保存 = false;
        try
        {
            if (File.Exists(获取存档路径(文件名)) && 读取存档(文件名) is { } 树) return 树;
        }
        catch (Exception 错误)
        {
            添加候选(文件名, 有效: false, 错误 is 存档太新 ? "更新的游戏存下的" : DiskTrouble.Of(错误));
            // Thrown on so that it leaves the loop in 尝试主档与备份 before an older backup is tried.
            throw;
        }
        添加候选(文件名, 有效: false, "无法通过解密、格式或完整性校验");
        return null;
    }

    static bool 没有坏(Exception 错误) => 错误 is 存档太新 or UnauthorizedAccessException || DiskTrouble.IsHeld(错误);

    /// <summary>坏了的返回空。正被占着的，不让读的，更新的版本存下的，都没有坏：抛出去，不让更旧的备份来代替它。</summary>
    游戏数据? 读取存档(string 文件名)
    {
        byte[]? 内容 = null;
        try
        {
            内容 = Disk.Read(获取存档路径(文件名));
            if (启用加密存档)
            {
                内容 = 加密存档.解封(内容, 绑定账号指纹!, out string? 错误);
                if (错误 != null) 添加候选(文件名, 有效: false, 错误);
            }
            if (内容 != null && 存档Json.读入(内容) is { 货币: not null } 树 && 验得过(文件名, 树)) return 树;
        }
        catch (Exception 错误) when (!没有坏(错误))
        {
            加载失败(文件名, 错误.Message);
        }
        // Asked only once the normal path has failed, so a save from a newer version is reported
        // as 存档太新 and not as damaged. 内容 is null here if unsealing gave nothing.
        if (更新的版本(内容) is { } 版本) throw new 存档太新(版本);
        return null;
    }

    bool 验得过(string 文件名, 游戏数据 树)
    {
        if (!验证账号绑定认证(树, out string? 错误)) return 加载失败(文件名, 错误);
        if (!存档域匹配(树, out 错误))
        {
            // A save from another domain is entered with its own reason and logged as a warning,
            // unlike the two other refusals, which go through 加载失败 as errors.
            添加候选(文件名, 有效: false, 错误);
            Log.Warning("已拒绝加载{0}存档 {1}: {2}", 模式, 文件名, 错误);
            return false;
        }
        if (!尝试规范化并校验(树, out 错误)) return 加载失败(文件名, 错误);
        树.技能.刷新技能文本缓存();
        return true;
    }

    /// <summary>
    /// Returns false in every case, so a caller can log and refuse in a single return.
    /// </summary>
    bool 加载失败(string 文件名, string? 错误)
    {
        Log.Error("加载{0}存档失败 {1}: {2}", 模式, 文件名, 错误);
        return false;
    }

    string 模式 => 启用加密存档 ? "加密" : "明文";

    bool 尝试完成加载(bool 从备份恢复)
    {
        try
        {
            return 完成加载(从备份恢复);
        }
        catch (Exception 错误)
        {
            Log.Error("存档初始化失败: {0}", 错误);
            锁定(从备份恢复 ? "备份初始化失败" : "存档初始化失败");
            return false;
        }
    }

    /// <summary>让刚读到的树可以开始玩；有改变就立刻写回。</summary>
    bool 完成加载(bool 从备份恢复)
    {
        if (从备份恢复)
        {
            数据!.通用.设置离线开始时间戳();
            数据.自建CDK.新档历史奖励待恢复 = true; // 备份之后兑换的，服务器都记着
        }
        // A snapshot from before initialisation. Comparing it with the bytes written out
        // afterwards shows whether any step below changed the tree.
        byte[] 原文 = 存档Json.写出(数据!);
        if (!数据!.装备.装备初始化()) return 失败("装备数据初始化失败");
        红点系统.检测功能首次开放();
        神迹初始化();
        数据!.技能.刷新技能文本缓存();

        (加载状态, 加载失败原因) = (存档加载状态.已加载, null);
        // A save is skipped only if the tree came from the main path, needs no migration and is
        // byte for byte the same as the snapshot.
        if (!从备份恢复 && !_本次加载需要迁移保存 && 存档Json.写出(数据).AsSpan().SequenceEqual(原文)) return true;
        if (!立即保存()) return 失败(无法写入新格式);
        _本次加载需要迁移保存 = false;
        return true;

        bool 失败(string 原因)
        {
            锁定(原因);
            return false;
        }
    }

    void 添加候选(string 文件名, bool 有效, string? 错误, 游戏数据? 树 = null)
    {
        var 文件信息 = new FileInfo(获取存档路径(文件名));
        存档候选缓存.Add(new(文件名, 文件信息.Exists, 有效, 错误,
            文件信息.Exists ? 文件信息.Length : 0,
            文件信息.Exists ? 文件信息.LastWriteTime.ToString("yyyy-MM-dd HH:mm:ss") : "",
            树));
    }

    /// <summary>读不成的时候，把还没看过的备份和收起的进度也列出来供人挑选。</summary>
    void 查看其余存档()
    {
        // Names already in the list are left out, so a file examined during the main pass is not
        // read again.
        foreach (string 文件名 in 文件.主档和备份.Append(文件.收起的).Where(名 => File.Exists(获取存档路径(名)) && 存档候选缓存.All(候选 => 候选.文件名 != 名)))
        {
            try
            {
                if (尝试加载文件(文件名) is { } 树) 添加候选(文件名, 有效: true, null, 树);
            }
            catch (Exception 错误) when (没有坏(错误)) { } // 读不了的缘由已经列在里面
        }
    }

    /// <summary>用候选列表里一个有效的存档换掉主档；换之前重新读过、验过。</summary>
    public bool 恢复备份(string 文件名, out string? 错误)
    {
        错误 = "所选备份不可用";
        if (!存档候选缓存.Any(候选 => 候选.有效 && 候选.文件名 == 文件名 && 候选.数据 != null)) return false;

        string 主档路径 = 获取存档路径(文件.主档);
        string 副本名 = 文件.主档 + ".recovery_tmp";
        try
        {
            // Works on a copy, because the swap below uses up its source and the chosen backup
            // should stay where it is.
            Disk.Copy(获取存档路径(文件名), 获取存档路径(副本名));
            // Set ahead of the step it describes, so that the early return reports how far the
            // restore got.
            错误 = "备份二次校验失败";
            if (读取存档(副本名) is not { } 树) return false;
            // Kept under a dated name, since the cleanup after this swap deletes the displaced
            // main file and does not rotate it into the backups.
            if (File.Exists(主档路径)) Disk.Copy(主档路径, $"{主档路径}.corrupt_{DateTime.Now:yyyyMMdd_HHmmss}");
            安全替换已写入临时文件(获取存档路径(副本名), 主档路径);
            清理替换残留(主档路径);

            数据 = 树;
            if (!完成加载(从备份恢复: false))
            {
                错误 = 加载失败原因 ?? "恢复后初始化失败";
                return false;
            }
            恢复运行();
            错误 = 立即保存() ? null : "恢复数据已加载，但写入主存档失败";
            return 错误 == null;
        }
        catch (Exception 异常)
        {
            Log.Error("恢复备份失败: {0}", 异常);
            错误 = DiskTrouble.Of(异常);
            return false;
        }
        finally
        {
            清理(() => Disk.Delete(获取存档路径(副本名)));
        }
    }

    /// <summary>锁定之后又有了可用的数据树。</summary>
    void 恢复运行()
    {
        _存档加载完成 = true;
        Enabled = true;
        已换另一份存档?.Invoke();
        应用导入后运行时状态(广播数据替换: true, 执行每日重置: false);
        恢复后执行每日重置();
    }
}
