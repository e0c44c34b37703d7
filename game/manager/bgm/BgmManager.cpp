#include "game/manager/bgm/BgmManager.h"

#include "engine/core/Log.h"

namespace Varek::Manager::Bgm {

static void Pending() { PENDING("plays music (BgmManager)"); }

void BgmManager::PlayCommon() { Pending(); }
std::vector<SoundPlayData> BgmManager::GetBgmCommonList() { return Pending(), std::vector<SoundPlayData>(); }
void BgmManager::StopBgmAll() { Pending(); }
void BgmManager::LoadLogin() { Pending(); }
void BgmManager::PlayLogin() { Pending(); }
void BgmManager::LoadTutorial() { Pending(); }
void BgmManager::PlayTutorial() { Pending(); }
void BgmManager::LoadMyPage() { Pending(); }
void BgmManager::PlayMyPage() { Pending(); }
void BgmManager::LoadMuseum() { Pending(); }
void BgmManager::PlayMuseum() { Pending(); }
void BgmManager::LoadGacha() { Pending(); }
void BgmManager::PlayGachaAnimation() { Pending(); }
void BgmManager::LoadRecycleGacha() { Pending(); }
void BgmManager::PlayRecycleGachaAnimation() { Pending(); }
void BgmManager::LoadGvgTutorial() { Pending(); }
void BgmManager::PlayGvgSiege() { Pending(); }
void BgmManager::PlayGvgFourth() { Pending(); }
void BgmManager::PlayGvgUltimateArt() { Pending(); }
void BgmManager::LoadBgmVozQualifier() { Pending(); }
void BgmManager::PlayBgmVozQualifier() { Pending(); }
void BgmManager::LoadBgmVozTournament() { Pending(); }
void BgmManager::PlayBgmVozTournament() { Pending(); }
void BgmManager::LoadBgmVozMvpAward() { Pending(); }
void BgmManager::PlayBgmVozMvpAward() { Pending(); }

}  // namespace Varek::Manager::Bgm
