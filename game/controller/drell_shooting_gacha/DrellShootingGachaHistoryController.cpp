/*
 * Lists the prizes won so far, page by page, from the top response that the scene was opened with,
 * so it makes no call of its own.
 */
#include "game/config/drell_shooting_gacha/DrellShootingGachaDefine.h"
#include "game/controller/drell_shooting_gacha/DrellShootingGachaBaseController.h"
#include "game/view/common/button/TransitionButtons.h"

namespace Varek::Controller::DrellShootingGacha {

using Define = DrellShootingGachaDefine;

// What the player has got in the back alley, the latest first.
class DrellShootingGachaHistoryController : public DrellShootingGachaPagedController {
  // As many entries as the pages can hold: 10 items on each of 5 pages would make 50.
  static constexpr size_t maxLength = Define::HistoryMaxItem * Define::HistoryMaxPage;

  void OnStart() override {
    titleText->SetText(Define::HistoryTitleText());
    maxItemInfoText->SetText(Define::HistoryMaxItemInfoText());
    std::vector<PrizeLine> won;
    // Keeps the order of the response and drops what lies beyond the limit at the end.
    for (const auto& prize : getDrellShootingGachaTopRes.boxShootingGachaGetHistoryList)
      if (won.size() < maxLength)
        won.push_back({.objectType = prize.objectType,
                       .objectId = prize.objectId,
                       .num = prize.num,
                       .note = Define::GetHistoryDateString(prize.CreatedTime())});
    // Set ahead of Show, so the text is there if the list turns out empty.
    pages->SetEmptyText(Define::HistoryNoItemText);
    pages->Show(std::move(won));
  }
  PrizePagesView& Pages() override { return *pages; }

  WIRED(TransitionSceneBackButton, transitionSceneBackButton);
  WIRED(Text, titleText);
  WIRED(Text, maxItemInfoText);
  WIRED(PrizePagesView, pages);
};
SCENE("DrellShootingGachaHistory", DrellShootingGachaHistoryController);

}  // namespace Varek::Controller::DrellShootingGacha
