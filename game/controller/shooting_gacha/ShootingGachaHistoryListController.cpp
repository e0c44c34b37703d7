/*
 * Shows the prizes from the loaded gallery data as one group of lines, each with its date. The
 * base class calls Fill only if the page has handed over data, so the list can rely on it.
 */
#include "game/config/shooting_gacha/ShootingGachaDefine.h"
#include "game/controller/shooting_gacha/ShootingGachaCommonController.h"
#include "game/view/common/prize/PrizeListView.h"

namespace Varek::Controller::ShootingGacha {

// What the player has won at the shooting gallery, the latest first.
class ShootingGachaHistoryListController : public ShootingGachaListController {
  // Limits the lines and also goes into the text above them, so the two agree.
  static constexpr size_t maxLength = 20;

  // Leads back from a prize's details, too.
  void OnPressAndroidBackKey() override {
    // With a popup open the key goes straight to the list's own way back, which also keeps the
    // chosen probability.
    if (IsOpenPopup())
      OnTransitionSceneBackStart();
    else
      BaseController::OnPressAndroidBackKey();
  }

  void Fill() override {
    historyText->SetText(ShootingGachaDefine::GetHistoryString(maxLength));
    PrizeGroup won;
    // Takes entries in the order given: of 25 prizes the first 20 are shown and the other 5 passed
    // over.
    for (const auto& prize : getShootingGachaTopRes->shootingGachaGetHistoryList)
      if (won.lines.size() < maxLength)
        won.lines.push_back({.objectType = prize.objectType,
                             .objectId = prize.objectId,
                             .num = prize.num,
                             .note = ShootingGachaDefine::GetDateString(prize.CreatedTime())});
    gachaRewardHistoryListView->Show({won});
  }

  WIRED(Text, historyText);
  WIRED(PrizeListView, gachaRewardHistoryListView);
};
SCENE("ShootingGachaHistoryList", ShootingGachaHistoryListController);

}  // namespace Varek::Controller::ShootingGacha
