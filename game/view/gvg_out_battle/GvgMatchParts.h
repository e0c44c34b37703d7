#pragma once
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/view/common/PictureLoad.h"
#include "game/view/gvg_out_battle/GvgOutBattleButtons.h"

// What every list and page of guild battles shows of a battle.
namespace Varek::View::GvgOutBattle {

using Common::ScreenButton;

// "12/26/2026 21:00 ~ 21:20", of times on the player's clock. Slots end a second early.
std::string GvgTimeSlot(DateTime start, DateTime end);

// Win, defeat or draw.
class GvgOutcomeView : public Component {
 public:
  void Show(int64_t ownPoints, int64_t enemyPoints) {
    gvgResultWinParts->SetActive(ownPoints > enemyPoints);
    gvgResultLoseParts->SetActive(ownPoints < enemyPoints);
    gvgResultDrawParts->SetActive(ownPoints == enemyPoints);
  }
  void Hide();

 private:
  WIRED(SceneObject, gvgResultWinParts);
  WIRED(SceneObject, gvgResultLoseParts);
  WIRED(SceneObject, gvgResultDrawParts);
};

// In which row the player stood or will stand.
class GvgPositionView : public Component {
 public:
  void Show(int partySequence);  // a partySequenceType

 private:
  WIRED(SceneObject, gvgScheduleFrontPositionIcon);
  WIRED(SceneObject, gvgScheduleBackPositionIcon);
};

// A guild with its flag. A tap leads to its page, or tells why it can't.
class GvgOpponentView : public Component {
 public:
  void Show(int guildDataId, const std::string& guildName, int countryCode);  // below 1: no guild, or none any more
  void ShowSecret(int countryCode);                                           // its name isn't told yet

 private:
  void ShowButton(const ScreenButton& shown);
  void ShowFlag(int countryCode);

  WIRED(GvgEnemyGuildButton, gvgEnemyGuildButton);
  WIRED(GvgEnemyGuildCloseButton, gvgEnemyGuildCloseButton);
  WIRED(GvgBlindEnemyGuildButton, gvgBlindEnemyGuildButton);
  WIRED(Image, gvgEnemyGuildFlag);
  PictureLoad flagLoad;
};

}  // namespace Varek::View::GvgOutBattle

namespace Varek {
using View::GvgOutBattle::GvgOpponentView;
using View::GvgOutBattle::GvgOutcomeView;
using View::GvgOutBattle::GvgPositionView;
using View::GvgOutBattle::GvgTimeSlot;
}  // namespace Varek
