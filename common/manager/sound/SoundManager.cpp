#include "common/manager/sound/SoundManager.h"

#include "engine/core/Log.h"

namespace LuskoCommon {

static void Pending() { PENDING("plays sounds (SoundManager)"); }

std::vector<int> SoundTypeExtention::GetCategories(SoundType type) { return Pending(), std::vector<int>(); }

Ref<SoundManager> SoundManager::Instance() {
  static auto& instance = *new Ref<SoundManager>;
  if (!instance) {
    const auto object = SceneObject::Create("SoundManager");
    object->KeepAcrossScenes();
    instance = object->AddComponent<SoundManager>();
  }
  return instance;
}

Routine SoundManager::Init(std::function<void()> callback) {
  Pending();
  if (callback) callback();
  co_return;
}
void SoundManager::InitVolume(float bgmVolume, float seVolume, float voiceVolume) { Pending(); }
void SoundManager::SetVolume(SoundType type, float v) { Pending(); }
float SoundManager::GetVolume(SoundType type) const { return Pending(), float(); }
void SoundManager::Play(const SoundPlayData& data, bool continuous) { Pending(); }
void SoundManager::Play(const std::string& cueSheetName, const std::string& cueName, bool continuous, int startTime) {
  Pending();
}
void SoundManager::PlaySingleVoice(const std::string& cueSheetName, const std::string& cueName, bool continuous) {
  Pending();
}
void SoundManager::Stop(const SoundPlayData& data) { Pending(); }
void SoundManager::Stop(const std::string& cueSheetName, const std::string& cueName) { Pending(); }
void SoundManager::StopAll() { Pending(); }
void SoundManager::StopBgmAll() { Pending(); }
void SoundManager::StopVoiceAll() { Pending(); }
bool SoundManager::IsPlaying(const SoundPlayData& data) const { return Pending(), bool(); }
bool SoundManager::IsPlaying(const std::string& cueSheetName, const std::string& cueName) const {
  return Pending(), bool();
}
bool SoundManager::IsExist(const SoundPlayData& data) const { return Pending(), bool(); }
bool SoundManager::IsExist(const std::string& cueSheetName, const std::string& cueName) const {
  return Pending(), bool();
}
bool SoundManager::IsBgm(const std::string& cueSheetName) { return Pending(), bool(); }
bool SoundManager::IsVoice(const std::string& cueSheetName) { return Pending(), bool(); }
std::vector<SoundPlayData> SoundManager::GetPlayingBgm() const { return Pending(), std::vector<SoundPlayData>(); }
int SoundManager::PlayingBgmTime() const { return Pending(), int(); }
void SoundManager::SetNextBgm(const std::string& cueSheetName, const std::string& cueName, bool continuous) {
  Pending();
}
Routine SoundManager::SetNextBgmByTime(std::string cueSheetName, std::string cueName, int timeLength, bool continuous) {
  Pending();
  co_return;
}
void SoundManager::SequencerEventCallback(const std::string& eventParamsString) { Pending(); }
bool SoundManager::IsCueSheetLoaded(const std::string& cueSheet) const { return Pending(), bool(); }
void SoundManager::LoadCueSheet(const std::string& cueSheet) { Pending(); }
void SoundManager::LoadCueSheetAndManage(const std::string& cueSheet, const Ref<SceneObject>& user) { Pending(); }
void SoundManager::RemoveCueSheet(const std::string& cueSheet) { Pending(); }
void SoundManager::UnmanageCueSheet(const std::string& cueSheet) { Pending(); }
void SoundManager::CheckManagedCueSheetsAndUnload() { Pending(); }
std::string SoundManager::GetCueSheetAcbFilePath(const std::string& cueSheet) { return Pending(), std::string(); }
std::string SoundManager::GetCueSheetAwbFilePath(const std::string& cueSheet) { return Pending(), std::string(); }
bool SoundManager::IsAcbFileExist(const std::string& cueSheet) { return Pending(), bool(); }
bool SoundManager::IsAwbFileExist(const std::string& cueSheet) { return Pending(), bool(); }

}  // namespace LuskoCommon
