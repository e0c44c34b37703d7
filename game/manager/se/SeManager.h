/*
 * Declares the static calls through which the game plays and stops its sound effects, grouped by
 * scene: tutorial, gacha, tournament, field changes, raids and battle hits. The struct has no data
 * apart from one constant, so nothing needs to be created first. Nothing here returns a handle to
 * a running sound, which is why the stop calls take the same argument as their play calls. Loading
 * calls for whole cue sheets stand apart from the play calls.
 */
#pragma once
#include "game/data/character/AvatarTypes.h"
#include "game/data/character/RaidHitTriggerType.h"
#include "game/data/character/Side.h"
#include "game/data/voz_tournament/VozTournamentTopDefine.h"

namespace Varek::Config::Battle {
// With no type written here the enum is an int, and its definition must agree. That lets the hit
// calls take it by value, but naming one of its values needs the full definition.
enum class ActionType;
}
namespace Varek::Model::Mst {
class BattleEffectMstModel;
}

namespace Varek::Manager::Se {

// The game's sound effects by name. They overlap, and never stop the music.
struct SeManager {
  using ActionType = Config::Battle::ActionType;
  using Side = View::Character::Side;
  using WeaponType = View::Character::WeaponType;
  using TournamentSe = Data::VozTournament::VozTournamentTopDefine::VozTournamentEffectSeType;

  // Being constexpr it is implicitly inline, so many files may include this header without a
  // separate definition.
  static constexpr const char* raidQueueSheetName = "se_raid";

  static void LoadBattleSeCueSheet();
  static void LoadExtraMissionCueSheet();
  static void LoadRecycleGachaCueSheet();

  static void PlayTutorialStart();
  static void PlayTutorialNameSuccess();
  static void PlaySelectionAreaBurnSe();
  static void PlayPhotoEditorShutterSe();
  static void PlayExtraMissionStamp();

  static void PlayRecycleGachaOpening();
  static void PlayRecycleGachaClick();
  static void PlayRecycleGachaRelease(int pattern);  // 1 to 6
  static void PlayRecycleGachaResult(int pattern);   // 1 or 2

  static void PlayTournamentSe(TournamentSe type);
  static void StopTournamentSe(TournamentSe type);

  static void PlayFieldToRecoverySe();
  static void PlayRecoveryToFieldSe();
  static void PlayFieldToSiegeSe();
  static void PlaySiegeToFieldSe();
  static void PlaySiegeToFieldBgmCoverSe();
  static void PlayGvgStartSe();
  static void PlayGvgVictorySe();
  static void PlayUltimateSe(const std::string& cueSheetName, int typeNum, bool isAttack);

  static void PlayRaidBattlePlayerLethalArt(View::Character::RaidHitTriggerType triggerType);
  static void RaidStandByBgm30SecondsVer();
  static void RaidStandByBgm5SecondsVer();

  static void PlayQuestPlayerAppearSe();
  static void PlayTembrixHitSe(Side side);
  static void PlayLaserHitSe(Side side);
  static void PlayHitDamageSe(WeaponType weaponType, ActionType actionType, Side side, int effectLevel);
  static void PlayHitDamageSeTutorial(WeaponType weaponType, ActionType actionType);
  static void PlayNightmareSe(const std::string& cueSheetName, bool isOwn);
  static void PlayCopyNightmareSe(const std::string& cueSheetName, bool isOwn);
  static void QuestBossDieSE(const std::string& cueSheetName);
  static void QuestBossDieSlow(const std::string& cueSheetName);
  static void PlayBattleEffectSe(const Model::Mst::BattleEffectMstModel& model);
  static void StopBattleEffectSe(const Model::Mst::BattleEffectMstModel& model);

  static void TestPlaySound(const std::string& sheetName, const std::string& cueName);

  // Plays "<sheet>@<name>", and loads the sheet when that cue is missing.
  static void PlaySeBase(const std::string& cueSheetName, const std::string& seName);
  static int GetSeLevelFromEffectLevel(int effectLevel);
  // Changes the caller's string in place, so it needs a modifiable string and cannot take a
  // literal or a temporary.
  static void SetSide(std::string& seName, Side side);
};

}  // namespace Varek::Manager::Se

namespace Varek {
using Manager::Se::SeManager;
}
