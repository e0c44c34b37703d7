#pragma once
#include "common/manager/sound/SoundPlayData.h"
#include "game/data/character/Side.h"

namespace Varek::Data::Mst {
struct VarekQuestStoryMstRecord;
}
namespace Varek::Model::Character {
class CharacterModel;
}
namespace Varek::Model::Clean {
class CleaningStoryMstModel;
}
namespace Varek::Model::QuestBattle {
class QuestBossStoryMstModel;
}

namespace Varek::Manager::Voice {

// What the story's characters say. A speaker is the character, the job (below 1: none) and the set of voices (0: the
// usual one); of several lines for one occasion one is drawn.
struct CharacterVoiceManager {
  using Side = View::Character::Side;

  // Silences all other voices; returns the line's name.
  static std::string PlayMypageRandom(const Model::Character::CharacterModel& characterModel);

  static void PlayKillRandom(int characterUniqueId, int characterMstId, int characterVoiceId);
  static void PlaySpecialRandom(int characterUniqueId, int characterMstId, int characterVoiceId);
  static void PlaySpecialMax(int characterUniqueId, int characterMstId, int characterVoiceId);
  static void PlayWinRandomClean(int characterUniqueId, int characterMstId, int characterVoiceId);
  static void PlayRadioMessageStart(int characterUniqueId, int characterMstId, int characterVoiceId, int unique);
  static void PlayRadioMessageStartRandom(int characterUniqueId, int characterMstId, int characterVoiceId);

  // In battles: after one of these all of them are silent for 30 seconds.
  static void PlayWinRandom(int characterUniqueId, int characterMstId, int characterVoiceId);
  static void PlayLoseRandom(int characterUniqueId, int characterMstId, int characterVoiceId);
  static void PlayArt(int characterUniqueId, int characterMstId, int characterVoiceId);
  static void PlayAlmostDead(int characterUniqueId, int characterMstId, int characterVoiceId);
  static void PlayDead(int characterUniqueId, int characterMstId, int characterVoiceId);
  static void PlayRevive(int characterUniqueId, int characterMstId, int characterVoiceId);
  // Three times in ten unless it is forced, and never while a boss talks.
  static void PlaySkillRandom(int characterUniqueId, int characterMstId, int characterVoiceId, int detailType,
                              int range, int option, bool forcePlay, Side side);

  static void PlayBossStory(const Model::QuestBattle::QuestBossStoryMstModel& talkData);
  static void PlayCleaningStoryMstModel(const Model::Clean::CleaningStoryMstModel& model, int characterVoiceId);
  static void PlayQuestStoryMstRecord(const Data::Mst::VarekQuestStoryMstRecord& record);

  static std::string GetCueSheetName(int characterUniqueId, int characterVoiceId);
  // The cue of a line, or of the job's own variant of it; loads the sheet where it has to.
  static SoundPlayData InitPlayVoice(int characterUniqueId, int characterMstId, int characterVoiceId,
                                     const std::string& voiceName);
  static void PlayVoiceBase(int characterUniqueId, int characterMstId, int characterVoiceId,
                            const std::string& voiceName);
  static void PlaySingleVoiceBase(int characterUniqueId, int characterMstId, int characterVoiceId,
                                  const std::string& voiceName);
  static void PlayVoiceBattle(int characterUniqueId, int characterMstId, int characterVoiceId,
                              const std::string& voiceName);
  static void SetSide(std::string& voiceName, Side side);

  // For the developers' sound test.
  static void DebugResetVoiceCoolTime();
  static std::optional<std::string> GetCueNameListString(int characterUniqueId, int characterVoiceId);
};

}  // namespace Varek::Manager::Voice

namespace Varek {
using Manager::Voice::CharacterVoiceManager;
}
