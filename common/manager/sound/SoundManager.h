#pragma once
#include "common/manager/sound/SoundPlayData.h"
#include "engine/core/scene/SceneObject.h"

namespace Engine {
class CueSheet;
}

namespace LuskoCommon {

enum class SoundType { Bgm, Se, Voice };

namespace SoundTypeExtention {
std::vector<int> GetCategories(SoundType type);  // of the mixer
}

// Plays all music, effects and voices, each by the names of its sheet and cue. The sheet's name tells the kind, and
// only one piece of music plays at a time. A cue that isn't there is a line in the log.
//
//   SoundManager::Instance()->LoadCueSheet("se_gacha");
//   SoundManager::Instance()->Play("se_gacha", "se_gacha@001");
class SoundManager : public Component {
 public:
  static constexpr float DefaultBgmVolume = 1, DefaultSeVolume = 1, DefaultVoiceVolume = 1;

  // Never none: it is made on first use and kept across scenes.
  static Ref<SoundManager> Instance();
  SoundManager();
  ~SoundManager() override;

  // Puts the sounds that come with the program among the downloaded ones.
  Routine Init(std::function<void()> callback = {});

  void InitVolume(float bgmVolume, float seVolume, float voiceVolume);
  void SetVolume(SoundType type, float v);
  float GetVolume(SoundType type) const;

  // Continuous music goes on where it was stopped. Times are in milliseconds.
  void Play(const SoundPlayData& data, bool continuous = false);
  void Play(const std::string& cueSheetName, const std::string& cueName, bool continuous = false, int startTime = 0);
  void PlaySingleVoice(const std::string& cueSheetName, const std::string& cueName, bool continuous = false);

  void Stop(const SoundPlayData& data);
  void Stop(const std::string& cueSheetName, const std::string& cueName);
  void StopAll();
  void StopBgmAll();
  void StopVoiceAll();

  bool IsPlaying(const SoundPlayData& data) const;
  bool IsPlaying(const std::string& cueSheetName, const std::string& cueName) const;
  bool IsExist(const SoundPlayData& data) const;
  bool IsExist(const std::string& cueSheetName, const std::string& cueName) const;
  static bool IsBgm(const std::string& cueSheetName);
  static bool IsVoice(const std::string& cueSheetName);
  std::vector<SoundPlayData> GetPlayingBgm() const;
  int PlayingBgmTime() const;

  // Music that follows at the next event in a playing cue, or at the end of the playing loop.
  void SetNextBgm(const std::string& cueSheetName, const std::string& cueName, bool continuous);
  Routine SetNextBgmByTime(std::string cueSheetName, std::string cueName, int timeLength, bool continuous);
  static void SequencerEventCallback(const std::string& eventParamsString);

  bool IsCueSheetLoaded(const std::string& cueSheet) const;
  void LoadCueSheet(const std::string& cueSheet);  // for the rest of the process
  // Until all its users have been gone for three unloads of scenes.
  void LoadCueSheetAndManage(const std::string& cueSheet, const Ref<SceneObject>& user);
  void RemoveCueSheet(const std::string& cueSheet);
  void UnmanageCueSheet(const std::string& cueSheet);
  void CheckManagedCueSheetsAndUnload();

  static std::string GetCueSheetAcbFilePath(const std::string& cueSheet);
  static std::string GetCueSheetAwbFilePath(const std::string& cueSheet);
  static bool IsAcbFileExist(const std::string& cueSheet);
  static bool IsAwbFileExist(const std::string& cueSheet);

  // Loads the sheet when the cue is not known. False when it is missing even then.
  bool NeedCue(const SoundPlayData& data);
  std::optional<std::vector<std::string>> GetCueNames(const std::string& cueSheet) const;  // none unless it is loaded

  void OnApplicationPause(bool isPaused);  // nothing begins meanwhile

 protected:
  void OnCreate() override;
  void OnUpdate() override;

 private:
  struct Player;
  struct ManagedCueSheet {
    static constexpr int executeUnloadGeneration = 3;

    void AddUser(const Ref<SceneObject>& user);
    bool Check();  // counts an unload; true when the sheet is to go

    std::string name;
    std::vector<Ref<SceneObject>> users;
    int generation = 0;
  };

  void Stop(Player& player);
  void StopWhere(const std::function<bool(const SoundPlayData&)>& condition);
  const Player* FirstBgm() const;

  std::map<std::string, std::shared_ptr<const CueSheet>> cueSheets;
  std::vector<ManagedCueSheet> managedCueSheets;
  std::vector<Player> workList;                // what has ended or was replaced stays until the next update
  std::map<std::string, int> bgmPlayTimeList;  // where each piece of music was stopped, by its cue
  std::function<void()> eventCallback;         // plays the next music
  std::string cvFilePrefix;
  bool isInit = false, isApplicationPause = false;
};

}  // namespace LuskoCommon
