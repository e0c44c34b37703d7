#include "game/manager/voice/CharacterVoiceManager.h"

#include "engine/core/Log.h"

namespace Varek::Manager::Voice {

static void Pending() { PENDING("plays voices (CharacterVoiceManager)"); }

std::string CharacterVoiceManager::PlayMypageRandom(const Model::Character::CharacterModel& characterModel) {
  return Pending(), std::string();
}
void CharacterVoiceManager::PlayKillRandom(int characterUniqueId, int characterMstId, int characterVoiceId) {
  Pending();
}
void CharacterVoiceManager::PlaySpecialRandom(int characterUniqueId, int characterMstId, int characterVoiceId) {
  Pending();
}
void CharacterVoiceManager::PlaySpecialMax(int characterUniqueId, int characterMstId, int characterVoiceId) {
  Pending();
}
void CharacterVoiceManager::PlayWinRandomClean(int characterUniqueId, int characterMstId, int characterVoiceId) {
  Pending();
}
void CharacterVoiceManager::PlayRadioMessageStart(int characterUniqueId, int characterMstId, int characterVoiceId,
                                                  int unique) {
  Pending();
}
void CharacterVoiceManager::PlayRadioMessageStartRandom(int characterUniqueId, int characterMstId,
                                                        int characterVoiceId) {
  Pending();
}
void CharacterVoiceManager::PlayWinRandom(int characterUniqueId, int characterMstId, int characterVoiceId) {
  Pending();
}
void CharacterVoiceManager::PlayLoseRandom(int characterUniqueId, int characterMstId, int characterVoiceId) {
  Pending();
}
void CharacterVoiceManager::PlayArt(int characterUniqueId, int characterMstId, int characterVoiceId) { Pending(); }
void CharacterVoiceManager::PlayAlmostDead(int characterUniqueId, int characterMstId, int characterVoiceId) {
  Pending();
}
void CharacterVoiceManager::PlayDead(int characterUniqueId, int characterMstId, int characterVoiceId) { Pending(); }
void CharacterVoiceManager::PlayRevive(int characterUniqueId, int characterMstId, int characterVoiceId) { Pending(); }
void CharacterVoiceManager::PlaySkillRandom(int characterUniqueId, int characterMstId, int characterVoiceId,
                                            int detailType, int range, int option, bool forcePlay, Side side) {
  Pending();
}
void CharacterVoiceManager::PlayBossStory(const Model::QuestBattle::QuestBossStoryMstModel& talkData) { Pending(); }
void CharacterVoiceManager::PlayCleaningStoryMstModel(const Model::Clean::CleaningStoryMstModel& model,
                                                      int characterVoiceId) {
  Pending();
}
void CharacterVoiceManager::PlayQuestStoryMstRecord(const Data::Mst::VarekQuestStoryMstRecord& record) { Pending(); }
std::string CharacterVoiceManager::GetCueSheetName(int characterUniqueId, int characterVoiceId) {
  return Pending(), std::string();
}
SoundPlayData CharacterVoiceManager::InitPlayVoice(int characterUniqueId, int characterMstId, int characterVoiceId,
                                                   const std::string& voiceName) {
  return Pending(), SoundPlayData();
}
void CharacterVoiceManager::PlayVoiceBase(int characterUniqueId, int characterMstId, int characterVoiceId,
                                          const std::string& voiceName) {
  Pending();
}
void CharacterVoiceManager::PlaySingleVoiceBase(int characterUniqueId, int characterMstId, int characterVoiceId,
                                                const std::string& voiceName) {
  Pending();
}
void CharacterVoiceManager::PlayVoiceBattle(int characterUniqueId, int characterMstId, int characterVoiceId,
                                            const std::string& voiceName) {
  Pending();
}
void CharacterVoiceManager::SetSide(std::string& voiceName, Side side) { Pending(); }
void CharacterVoiceManager::DebugResetVoiceCoolTime() { Pending(); }
std::optional<std::string> CharacterVoiceManager::GetCueNameListString(int characterUniqueId, int characterVoiceId) {
  return Pending(), std::optional<std::string>();
}

}  // namespace Varek::Manager::Voice
