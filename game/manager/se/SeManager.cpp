#include "game/manager/se/SeManager.h"

#include "engine/core/Log.h"

namespace Varek::Manager::Se {

static void Pending() { PENDING("plays sound effects (SeManager)"); }

void SeManager::LoadBattleSeCueSheet() { Pending(); }
void SeManager::LoadExtraMissionCueSheet() { Pending(); }
void SeManager::LoadRecycleGachaCueSheet() { Pending(); }
void SeManager::PlayTutorialStart() { Pending(); }
void SeManager::PlayTutorialNameSuccess() { Pending(); }
void SeManager::PlaySelectionAreaBurnSe() { Pending(); }
void SeManager::PlayPhotoEditorShutterSe() { Pending(); }
void SeManager::PlayExtraMissionStamp() { Pending(); }
void SeManager::PlayRecycleGachaOpening() { Pending(); }
void SeManager::PlayRecycleGachaClick() { Pending(); }
void SeManager::PlayRecycleGachaRelease(int pattern) { Pending(); }
void SeManager::PlayRecycleGachaResult(int pattern) { Pending(); }
void SeManager::PlayTournamentSe(TournamentSe type) { Pending(); }
void SeManager::StopTournamentSe(TournamentSe type) { Pending(); }
void SeManager::PlayFieldToRecoverySe() { Pending(); }
void SeManager::PlayRecoveryToFieldSe() { Pending(); }
void SeManager::PlayFieldToSiegeSe() { Pending(); }
void SeManager::PlaySiegeToFieldSe() { Pending(); }
void SeManager::PlaySiegeToFieldBgmCoverSe() { Pending(); }
void SeManager::PlayGvgStartSe() { Pending(); }
void SeManager::PlayGvgVictorySe() { Pending(); }
void SeManager::PlayUltimateSe(const std::string& cueSheetName, int typeNum, bool isAttack) { Pending(); }
void SeManager::PlayRaidBattlePlayerLethalArt(View::Character::RaidHitTriggerType triggerType) { Pending(); }
void SeManager::RaidStandByBgm30SecondsVer() { Pending(); }
void SeManager::RaidStandByBgm5SecondsVer() { Pending(); }
void SeManager::PlayQuestPlayerAppearSe() { Pending(); }
void SeManager::PlayTembrixHitSe(Side side) { Pending(); }
void SeManager::PlayLaserHitSe(Side side) { Pending(); }
void SeManager::PlayHitDamageSe(WeaponType weaponType, ActionType actionType, Side side, int effectLevel) { Pending(); }
void SeManager::PlayHitDamageSeTutorial(WeaponType weaponType, ActionType actionType) { Pending(); }
void SeManager::PlayNightmareSe(const std::string& cueSheetName, bool isOwn) { Pending(); }
void SeManager::PlayCopyNightmareSe(const std::string& cueSheetName, bool isOwn) { Pending(); }
void SeManager::QuestBossDieSE(const std::string& cueSheetName) { Pending(); }
void SeManager::QuestBossDieSlow(const std::string& cueSheetName) { Pending(); }
void SeManager::PlayBattleEffectSe(const Model::Mst::BattleEffectMstModel& model) { Pending(); }
void SeManager::StopBattleEffectSe(const Model::Mst::BattleEffectMstModel& model) { Pending(); }
void SeManager::TestPlaySound(const std::string& sheetName, const std::string& cueName) { Pending(); }
void SeManager::PlaySeBase(const std::string& cueSheetName, const std::string& seName) { Pending(); }
int SeManager::GetSeLevelFromEffectLevel(int effectLevel) { return Pending(), int(); }
void SeManager::SetSide(std::string& seName, Side side) { Pending(); }

}  // namespace Varek::Manager::Se
