/*
 * Turns events of battles, gacha, tournament and tutorial into cues for SoundManager. Most methods
 * fix a sheet and a number, and Play joins both into the cue's full name. The common effects take
 * their cues from the configuration instead, and battle effects from their table row. Some paths
 * load their sheet on the spot, while others only play and count on it having been loaded before,
 * for instance by LoadBattleSeCueSheet.
 */
#include "game/manager/se/SeManager.h"

#include "common/core/SoundEventTrigger.h"
#include "common/manager/sound/SoundManager.h"
#include "framework/common/DefaultContainer.h"
#include "game/config/common/CommonSeDefaultConfig.h"
#include "game/data/battle/BattleTypes.h"
#include "game/model/mst/BattleEffectMstModel.h"
#include "game/util/DebugDialog.h"

namespace Varek::Manager::Se {
namespace {

using View::Character::RaidHitTriggerType;
using View::Character::Side;
using enum CommonSeType;

void Load(const std::string& sheet) { SoundManager::Instance()->LoadCueSheet(sheet); }
void Play(const std::string& sheet, const std::string& name) {
  // A cue carries its sheet in its name: "se_gvg" and "012" become "se_gvg@012".
  SoundManager::Instance()->Play(sheet, sheet + "@" + name);
}

// For sheets that are loaded only when their sound is needed.
void LoadAndPlay(const std::string& sheet, const std::string& name) {
  Load(sheet);
  Play(sheet, name);
}

void PlayAndLog(const char* operation, const std::string& sheet, const std::string& name) {
  Log::Debug("{} : {}@{}", operation, sheet, name);
  Play(sheet, name);
}

// The nth, from 1, of so many that follow each other among the common effects.
void PlayNth(CommonSeType first, int count, int nth) {
  // The count starts at 1, so the third is first + 2. This needs consecutive values in the enum; a
  // number outside the range plays nothing.
  if (nth >= 1 && nth <= count) SoundEventTrigger::Play(static_cast<CommonSeType>(static_cast<int>(first) + nth - 1));
}

std::optional<SoundPlayData> CueOf(CommonSeType type) {
  return DefaultContainer::Resolve<ICommonSeConfig>()->GetSoundPlayData(type);
}

std::optional<SoundPlayData> CueOf(SeManager::TournamentSe type) {
  using enum SeManager::TournamentSe;
  constexpr std::pair<SeManager::TournamentSe, CommonSeType> effects[] = {
      {TeamHightlight, SeVozTournamentTop1}, {LineAppear, SeVozTournamentTop2},
      {LineExtend, SeVozTournamentTop3},     {TableAppear, SeVozTournamentTop4},
      {TableDisappear, SeVozTournamentTop5}, {CrownHighlight, SeVozTournamentTop6}};
  for (const auto& [occasion, effect] : effects)
    if (occasion == type) return CueOf(effect);
  // An occasion missing from the table has no cue, and the callers then do nothing.
  return std::nullopt;
}

std::optional<SoundPlayData> CueOf(const Model::Mst::BattleEffectMstModel& effect) {
  // A row counts only if both sheet and cue are named.
  if (!effect || effect->cueSheet.empty() || effect->cueName.empty()) return std::nullopt;
  return SoundPlayData{effect->cueSheet, effect->cueName};
}

// Works on its own copy of the name, so that callers can pass a literal.
std::string OfSide(std::string name, Side side) {
  SeManager::SetSide(name, side);
  return name;
}

// Empty for what is no hit.
std::string HitName(SeManager::WeaponType weaponType, SeManager::ActionType actionType, int effectLevel) {
  switch (actionType) {
    case SeManager::ActionType::NormalAttack: return "00_00";
    case SeManager::ActionType::GuildShip: return "99_01";
    case SeManager::ActionType::Skill:
      // The weapon's number comes first, then the level of the sound, each with two digits. Weapon
      // 2 with effect level 1 gives "02_03".
      return fmt::format("{:02}_{:02}", static_cast<int>(weaponType),
                         SeManager::GetSeLevelFromEffectLevel(effectLevel));
    // These are listed instead of using a default, so that a compiler can warn when a new action
    // isn't handled.
    case SeManager::ActionType::Default:
    case SeManager::ActionType::Art:
    case SeManager::ActionType::PrepareArt:
    case SeManager::ActionType::PrepareUltimateArt:
    case SeManager::ActionType::Ultimate: break;
  }
  return {};
}

}  // namespace

// --- Sheets

void SeManager::LoadBattleSeCueSheet() {
  // The methods for guild battles and raids load nothing themselves, so these sheets have to be
  // ready before them.
  for (const char* sheet : {"se_quest", "se_gve", "se_gvg", "se_gvg_001", "se_attack", "se_battle", "se_select",
                            "se_attack_02", "se_gvg_003", "se_gvg_004", "se_gvg_005", raidQueueSheetName})
    Load(sheet);
}

void SeManager::LoadExtraMissionCueSheet() { Load(Config::CommonSeDefaultConfig().SeExtraMission().cueSheetName); }
// value() throws if the configuration has no cue for this effect.
void SeManager::LoadRecycleGachaCueSheet() { Load(CueOf(SeRecycleGachaClick).value().cueSheetName); }

// --- Outside battles

void SeManager::PlayTutorialStart() { PlaySeBase("se_tutorial", "001"); }
void SeManager::PlayTutorialNameSuccess() { PlaySeBase("se_tutorial", "002"); }
void SeManager::PlaySelectionAreaBurnSe() { LoadAndPlay("se_touta_dead", "001"); }
void SeManager::PlayPhotoEditorShutterSe() { LoadAndPlay("se_photography", "001"); }
void SeManager::PlayExtraMissionStamp() {
  SoundManager::Instance()->Play(Config::CommonSeDefaultConfig().SeExtraMission());
}

void SeManager::PlayRecycleGachaOpening() { SoundEventTrigger::Play(SeRecycleGachaOpening); }
void SeManager::PlayRecycleGachaClick() { SoundEventTrigger::Play(SeRecycleGachaClick); }
// There are six release patterns, numbered from 1; other numbers stay silent.
void SeManager::PlayRecycleGachaRelease(int pattern) { PlayNth(SeRecycleGachaRelease1, 6, pattern); }
void SeManager::PlayRecycleGachaResult(int pattern) { PlayNth(SeRecycleGachaResultAnimation1, 2, pattern); }

void SeManager::PlayTournamentSe(TournamentSe type) {
  Load("se_voz_mypage");
  if (const auto cue = CueOf(type)) SoundManager::Instance()->Play(*cue);
}

void SeManager::StopTournamentSe(TournamentSe type) {
  // The cue is found by the same table as for playing, so the type alone is enough to stop it.
  if (const auto cue = CueOf(type)) SoundManager::Instance()->Stop(*cue);
}

// --- Guild battles and raids

void SeManager::PlayFieldToRecoverySe() { Play("se_gvg", "012"); }
void SeManager::PlayRecoveryToFieldSe() { Play("se_gvg", "013"); }
void SeManager::PlayFieldToSiegeSe() { Play("se_gvg", "010"); }
void SeManager::PlaySiegeToFieldSe() { Play("se_gvg", "015"); }
void SeManager::PlaySiegeToFieldBgmCoverSe() { Play("se_gvg", "014"); }
void SeManager::PlayGvgStartSe() { Play("se_gvg", "007"); }
void SeManager::PlayGvgVictorySe() { Play("se_gvg", "011"); }

void SeManager::PlayUltimateSe(const std::string& cueSheetName, int typeNum, bool isAttack) {
  // Type 7 gives "ultimate_art_attack_007" for the attack and "ultimate_art_appear_007" for the
  // entrance.
  const std::string name = fmt::format("ultimate_art_{}_{:03}", isAttack ? "attack" : "appear", typeNum);
  Log::Warning("{}@{}", cueSheetName, name);
  Play(cueSheetName, name);
}

void SeManager::PlayRaidBattlePlayerLethalArt(RaidHitTriggerType triggerType) {
  using enum RaidHitTriggerType;
  constexpr std::pair<RaidHitTriggerType, const char*> names[] = {
      {Recovery, "001"}, {SpRecovery, "002"}, {Buff, "003"}, {Revival, "004"}, {Damage, "005"}};
  // A trigger that isn't in the table plays nothing.
  for (const auto& [trigger, name] : names)
    if (trigger == triggerType) Play(raidQueueSheetName, name);
}

void SeManager::RaidStandByBgm30SecondsVer() { Play(raidQueueSheetName, "006"); }
void SeManager::RaidStandByBgm5SecondsVer() { Play(raidQueueSheetName, "007"); }

// --- All battles

void SeManager::PlayQuestPlayerAppearSe() { Play("se_common", "022"); }
void SeManager::PlayTembrixHitSe(Side side) { PlaySeBase("se_tembrix", OfSide("001", side)); }
void SeManager::PlayLaserHitSe(Side side) { PlaySeBase("se_attack_02", OfSide("01", side)); }

void SeManager::PlayHitDamageSe(WeaponType weaponType, ActionType actionType, Side side, int effectLevel) {
  std::string name = HitName(weaponType, actionType, effectLevel);
  // This is checked before the side is added, since the suffix could make an empty name look like
  // a hit. Arts and ultimates thus only reach the log.
  if (!name.empty()) {
    SetSide(name, side);
    PlaySeBase("se_attack", name);
  }
  Log::Debug("<color=red>PlayHitDamageSe </color>{}", name);
}

void SeManager::PlayHitDamageSeTutorial(WeaponType weaponType, ActionType actionType) {
  // Plays only normal attacks and skills, without a suffix for the side. The fixed effect level 1
  // means sound level 3 for skills.
  if (actionType == ActionType::NormalAttack || actionType == ActionType::Skill)
    PlaySeBase("se_attack", HitName(weaponType, actionType, 1));
}

void SeManager::PlayNightmareSe(const std::string& cueSheetName, bool isOwn) {
  // The player's own nightmare takes the suffix of the left side, that of the enemy the right.
  PlayAndLog("PlayNightmareSe", cueSheetName, OfSide("006", isOwn ? Side::Left : Side::Right));
}
void SeManager::PlayCopyNightmareSe(const std::string& cueSheetName, bool isOwn) {
  PlayAndLog("PlayCopyNightmareSe", cueSheetName, OfSide("001", isOwn ? Side::Left : Side::Right));
}
void SeManager::QuestBossDieSE(const std::string& cueSheetName) { PlayAndLog("QuestBossDieSE", cueSheetName, "045"); }
void SeManager::QuestBossDieSlow(const std::string& cueSheetName) {
  PlayAndLog("QuestBossDieSlow", cueSheetName, "046");
}

void SeManager::PlayBattleEffectSe(const Model::Mst::BattleEffectMstModel& model) {
  const auto cue = CueOf(model);
  if (!cue) return;
  // The sheet is loaded first, because the check for the cue below would otherwise miss one that
  // merely isn't loaded yet.
  Load(cue->cueSheetName);
  if (!SoundManager::Instance()->IsExist(*cue))
    Util::DebugDialog::Error(fmt::format("{0} {1} is not Exist!", cue->cueSheetName, cue->cueName));
  SoundManager::Instance()->Play(*cue);
}

void SeManager::StopBattleEffectSe(const Model::Mst::BattleEffectMstModel& model) {
  if (const auto cue = CueOf(model)) SoundManager::Instance()->Stop(*cue);
}

// --- Shared steps

void SeManager::TestPlaySound(const std::string& sheetName, const std::string& cueName) {
  // The cue name is passed on as given, without the sheet in front that Play would add.
  SoundManager::Instance()->Play(sheetName, cueName);
}

void SeManager::PlaySeBase(const std::string& cueSheetName, const std::string& seName) {
  // NeedCue is asked with the full name, the same one that Play builds, and can keep the sound
  // from playing.
  if (SoundManager::Instance()->NeedCue({cueSheetName, cueSheetName + "@" + seName})) Play(cueSheetName, seName);
}

// The order is reversed: effect level 1 gives 3 and 2 gives 2. Any other level, including 0, gives
// 1.
int SeManager::GetSeLevelFromEffectLevel(int effectLevel) { return effectLevel == 1 ? 3 : effectLevel == 2 ? 2 : 1; }

// Changes the name in place, so calling it twice would add the suffix twice.
void SeManager::SetSide(std::string& seName, Side side) { seName += SoundSuffixOf(side); }

}  // namespace Varek::Manager::Se
