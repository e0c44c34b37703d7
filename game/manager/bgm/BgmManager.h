#pragma once
#include <vector>

#include "common/manager/sound/SoundPlayData.h"
#include "game/Varek.h"

namespace Varek::Manager::Bgm {

// The game's music by name. A track starts from its beginning; asking for the one that plays changes nothing.
struct BgmManager {
  // The track that the player has chosen for the home screen and its menus, of those in the list.
  static void PlayCommon();
  static std::vector<SoundPlayData> GetBgmCommonList();
  static void StopBgmAll();

  static void LoadLogin();
  static void PlayLogin();
  static void LoadTutorial();
  static void PlayTutorial();
  static void LoadMyPage();
  static void PlayMyPage();
  static void LoadMuseum();
  static void PlayMuseum();

  static void LoadGacha();
  static void PlayGachaAnimation();
  static void LoadRecycleGacha();
  static void PlayRecycleGachaAnimation();

  static void LoadGvgTutorial();
  static void PlayGvgSiege();
  static void PlayGvgFourth();
  static void PlayGvgUltimateArt();

  static void LoadBgmVozQualifier();
  static void PlayBgmVozQualifier();
  static void LoadBgmVozTournament();
  static void PlayBgmVozTournament();
  static void LoadBgmVozMvpAward();
  static void PlayBgmVozMvpAward();
};

}  // namespace Varek::Manager::Bgm

namespace Varek {
using Manager::Bgm::BgmManager;
}
