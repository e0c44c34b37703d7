/*
 * Turns a speaker and an occasion into a cue sheet and a cue name, and plays the result through
 * SoundManager. Character lines get their names from InitPlayVoice and go out through
 * PlayVoiceBase, PlaySingleVoiceBase or, for battles, PlayVoiceBattle with its cooldown; story
 * lines bring their names from their rows and use PlayIfThere. Two values are shared by all
 * speakers: the end of the cooldown, and the last boss line, which holds back skill lines while it
 * plays.
 */
#include "game/manager/voice/CharacterVoiceManager.h"

#include "common/manager/sound/SoundManager.h"
#include "engine/core/Random.h"
#include "engine/core/Time.h"
#include "engine/data/Text.h"
#include "game/data/mst/QuestMapMstRecords.h"
#include "game/model/character/CharacterModel.h"
#include "game/model/clean/CleaningStoryMstModel.h"
#include "game/model/quest_battle/QuestBossStoryMstModel.h"

namespace Varek::Manager::Voice {
namespace {

constexpr double coolTime = 30;       // seconds of game time
constexpr int skillVoiceChance = 30;  // in a hundred

// One limit for all characters, so a battle line by one silences the others too. A line at 100
// sets it to 130; from exactly 130 on, IsCool is false.
double coolUntil = 0;
[[clang::no_destroy]] SoundPlayData bossLine;  // the last one

bool IsCool() { return Time::Now() < coolUntil; }
bool IsBossTalking() { return SoundManager::Instance()->IsPlaying(bossLine); }

// Pads to two digits: Numbered("kill", 3) is kill_03, while 120 gives kill_120.
std::string Numbered(const std::string& name, int number) { return fmt::format("{}_{:02}", name, number); }
// The count + 1 fits a Range that leaves out its upper bound: OneOf(3, "kill") gives kill_01 to
// kill_03.
std::string OneOf(int count, const std::string& name) { return Numbered(name, Random::Range(1, count + 1)); }

bool Exists(const SoundPlayData& line) {
  if (SoundManager::Instance()->IsExist(line)) return true;
  Log::Debug("<color=red>PlayVoiceBase was failed because of cueSheetName </color>{}<color=red> cueName </color>{}",
             line.cueSheetName, line.cueName);
  return false;
}

bool PlayIfThere(const SoundPlayData& line) {
  if (!SoundManager::Instance()->NeedCue(line)) return false;
  SoundManager::Instance()->Play(line);
  return true;
}

}  // namespace

// --- The lines

std::string CharacterVoiceManager::PlayMypageRandom(const Model::Character::CharacterModel& characterModel) {
  const std::string name = OneOf(3, "mypage");
  PlaySingleVoiceBase(characterModel.CharacterUniqueId(), characterModel.CharacterMstId(),
                      characterModel.CharacterVoiceId(), name);
  // The bare name, such as mypage_02, without sheet or job suffix; it is returned even when no cue
  // was found.
  return name;
}

void CharacterVoiceManager::PlayKillRandom(int uniqueId, int mstId, int voiceId) {
  PlayVoiceBase(uniqueId, mstId, voiceId, OneOf(3, "kill"));
}
void CharacterVoiceManager::PlaySpecialRandom(int uniqueId, int mstId, int voiceId) {
  PlayVoiceBase(uniqueId, mstId, voiceId, OneOf(2, "special"));
}
void CharacterVoiceManager::PlaySpecialMax(int uniqueId, int mstId, int voiceId) {
  PlayVoiceBase(uniqueId, mstId, voiceId, "special_03");
}
// Draws from the same names as PlayWinRandom, but neither waits for the battle cooldown nor starts
// it.
void CharacterVoiceManager::PlayWinRandomClean(int uniqueId, int mstId, int voiceId) {
  PlayVoiceBase(uniqueId, mstId, voiceId, OneOf(3, "win"));
}
void CharacterVoiceManager::PlayWinRandom(int uniqueId, int mstId, int voiceId) {
  PlayVoiceBattle(uniqueId, mstId, voiceId, OneOf(3, "win"));
}
void CharacterVoiceManager::PlayLoseRandom(int uniqueId, int mstId, int voiceId) {
  PlayVoiceBattle(uniqueId, mstId, voiceId, OneOf(2, "lose"));
}
void CharacterVoiceManager::PlayArt(int uniqueId, int mstId, int voiceId) {
  PlayVoiceBattle(uniqueId, mstId, voiceId, "art");
}
void CharacterVoiceManager::PlayAlmostDead(int uniqueId, int mstId, int voiceId) {
  PlayVoiceBattle(uniqueId, mstId, voiceId, "battle_03");
}
void CharacterVoiceManager::PlayDead(int uniqueId, int mstId, int voiceId) {
  PlayVoiceBattle(uniqueId, mstId, voiceId, "battle_04");
}
void CharacterVoiceManager::PlayRevive(int uniqueId, int mstId, int voiceId) {
  PlayVoiceBattle(uniqueId, mstId, voiceId, "battle_05");
}
void CharacterVoiceManager::PlayRadioMessageStartRandom(int uniqueId, int mstId, int voiceId) {
  PlayVoiceBase(uniqueId, mstId, voiceId, OneOf(9, "rm_start"));
}
void CharacterVoiceManager::PlayRadioMessageStart(int uniqueId, int mstId, int voiceId, int unique) {
  PlayVoiceBase(uniqueId, mstId, voiceId, Numbered("rm_start", unique));
}

void CharacterVoiceManager::PlaySkillRandom(int uniqueId, int mstId, int voiceId, int detailType, int range, int option,
                                            bool forcePlay, Side side) {
  // With detailType 4, range 1 and a draw of 2 this is skill_04_01_02; option 3 makes it
  // skill_04_01_02_03. The side's suffix must follow that, and InitPlayVoice may still add the job
  // at the very end.
  std::string name = OneOf(2, Numbered(Numbered("skill", detailType), range));
  if (option > 0) name = Numbered(name, option);
  SetSide(name, side);
  // Draws from 0 to 29 pass. Forcing overrides only the draw: a talking boss and the cooldown
  // still stop the line, and a line refused here starts no cooldown.
  if ((Random::Range(0, 100) < skillVoiceChance || forcePlay) && !IsBossTalking())
    PlayVoiceBattle(uniqueId, mstId, voiceId, name);
}

void CharacterVoiceManager::PlayBossStory(const Model::QuestBattle::QuestBossStoryMstModel& talkData) {
  const SoundPlayData line{talkData->voiceQueueSheet, talkData->voiceQueueName};
  // A line that was not found leaves bossLine as it was, so IsBossTalking keeps asking about the
  // last one handed to Play.
  if (PlayIfThere(line)) bossLine = line;
}

void CharacterVoiceManager::PlayCleaningStoryMstModel(const Model::Clean::CleaningStoryMstModel& model,
                                                      int characterVoiceId) {
  const std::string& usualSheet = model->voiceQueueSheet;
  if (usualSheet.empty()) return;
  const std::string sheet = characterVoiceId == 0 ? usualSheet : Numbered(usualSheet, characterVoiceId);
  // The cue name carries its sheet's name, so both must change together: for voice 2, story_01@a
  // becomes story_01_02@a. With voice 0 the replacement changes nothing.
  PlayIfThere({sheet, Replace(model->voiceQueueName, usualSheet, sheet)});
}

void CharacterVoiceManager::PlayQuestStoryMstRecord(const Data::Mst::VarekQuestStoryMstRecord& record) {
  PlayIfThere({record.voiceQueueSheet, record.voiceQueueName});
}

// --- Ways of playing

std::string CharacterVoiceManager::GetCueSheetName(int characterUniqueId, int characterVoiceId) {
  const std::string usualSheet = Numbered("cv", characterUniqueId);
  return characterVoiceId == 0 ? usualSheet : Numbered(usualSheet, characterVoiceId);
}

SoundPlayData CharacterVoiceManager::InitPlayVoice(int uniqueId, int mstId, int voiceId, const std::string& voiceName) {
  const std::string sheet = GetCueSheetName(uniqueId, voiceId);
  SoundPlayData line{sheet, sheet + "@" + voiceName};
  // The plain cue wins. Only when it is missing is the job added, so cv_12@kill_02 becomes
  // cv_12@kill_02_1205 for job 1205. That cue may not exist either, which the callers have to
  // check.
  if (!SoundManager::Instance()->NeedCue(line) && mstId >= 1) line.cueName += fmt::format("_{}", mstId);
  return line;
}

void CharacterVoiceManager::PlayVoiceBase(int uniqueId, int mstId, int voiceId, const std::string& voiceName) {
  const SoundPlayData line = InitPlayVoice(uniqueId, mstId, voiceId, voiceName);
  if (Exists(line)) SoundManager::Instance()->Play(line);
}

void CharacterVoiceManager::PlaySingleVoiceBase(int uniqueId, int mstId, int voiceId, const std::string& voiceName) {
  const SoundPlayData line = InitPlayVoice(uniqueId, mstId, voiceId, voiceName);
  if (Exists(line)) SoundManager::Instance()->PlaySingleVoice(line.cueSheetName, line.cueName);
}

void CharacterVoiceManager::PlayVoiceBattle(int uniqueId, int mstId, int voiceId, const std::string& voiceName) {
  // Refused lines are dropped, not queued, and do not prolong the cooldown.
  if (IsCool()) return Log::Debug("Voice: Now on cooltime");
  PlayVoiceBase(uniqueId, mstId, voiceId, voiceName);
  coolUntil = Time::Now() + coolTime;
}

void CharacterVoiceManager::SetSide(std::string& voiceName, Side side) { voiceName += SoundSuffixOf(side); }

// --- The sound test

void CharacterVoiceManager::DebugResetVoiceCoolTime() { coolUntil = 0; }

std::optional<std::string> CharacterVoiceManager::GetCueNameListString(int characterUniqueId, int characterVoiceId) {
  const std::string sheet = GetCueSheetName(characterUniqueId, characterVoiceId);
  SoundManager::Instance()->LoadCueSheet(sheet);
  if (const auto names = SoundManager::Instance()->GetCueNames(sheet)) return Join(*names, "\n");
  Log::Debug("<color=red>{} is nothing.</color>", sheet);
  return std::nullopt;
}

}  // namespace Varek::Manager::Voice
