#pragma once
#include "engine/core/Callback.h"
#include "engine/core/Component.h"
#include "engine/core/Log.h"
#include "game/event_handler/gacha/IGachaEventHandler.h"
#include "game/view/common/EventButtons.h"

namespace Engine {
struct AnimatorStateInfo;
}
namespace Varek::View::Common {
class PopupView;
}

namespace Varek::Controller::Gacha {

// The way from a draw button to the server's answer, and back to the page with counters and bonuses brought up to date.
// A part of the gacha's screen, which hands the events over.
class GachaDraw : public Component, public EventHandler::Common::IJobReleaseEventHandler {
 public:
  using GachaMstModel = IGachaEventHandler::GachaMstModel;
  using DrawButton = Ref<View::Gacha::GachaOneTimeButtonView>;

  void OnGachaButtonClick(DrawButton view) { PENDING("draws from a gacha"); }
  void OnGachaShopButtonClick() { PENDING("says how to get more crystals"); }
  void OnGachaStepupLapBonusSelectionOkButtonClick(Ref<View::Gacha::GachaStepupLapBonusSelectPopup> popup) {
    PENDING("takes the chosen bonus");
  }
  void OnGachaButtonConfirmClick(const GachaMstModel& gachaMstModel,
                                 Ref<View::Gacha::GachaConfirmPopupView> popupView) {
    PENDING("draws from a gacha");
  }
  void OnJobReleaseConfirmButtonClick() override {}  // of a bonus

  // Of recycling and limit breaks, too. What the player lacks has been said when these are false.
  bool CheckIfCoinIsEnough(const DrawButton& view) { return false; }
  void ShowBonusSelectionPopup(DrawButton view, std::function<void(DrawButton)> onShowGachaConfirmPopupView) {
    PENDING("offers bonuses before a draw");
  }
  void OnCommonGachaExec(const GachaMstModel& gachaMstModel, Ref<View::Common::PopupView> popupView, int repeatCount,
                         std::vector<int> limitBreakCardMstIdList, bool isUseOtherPayItem) {
    PENDING("draws from a gacha");
  }
};

// Shows what was drawn: the rope, the books, and what is in them.
class GachaPresentation : public Component, public EventHandler::Common::IGachaJobReleaseEventHandler {
 public:
  using CardMstModel = IGachaEventHandler::CardMstModel;
  using GachaRecord = IGachaEventHandler::GachaRecord;
  using CardResult = IGachaEventHandler::CardResult;

  // The screen's animators: of the pages, and of the presentation.
  void OnEnterState(const AnimatorStateInfo& state) {}
  void OnExitState(const AnimatorStateInfo& state) {}
  void Launch() {}  // the rope was pulled

  void OnGachaConversationSkipButtonClick() {}
  void OnGachaOneBookResultConfirmClick() {}
  void OnGachaRareCardGetConfirmClick(const CardMstModel& cardMstModel, const GachaRecord& gachaRecord,
                                      Callback<> nightmareDestroyCallback) {}
  void OnJobReleaseConfirmButtonClick(const CardMstModel& cardMstModel,
                                      const Data::Gacha::GachaDetailLogRecord& gachaRecord) override {}
  void OnGachaResultDetailButtonClick(CardResult gachaCardResultView) {}
  void OnGachaResultOpenBookButtonClick(CardResult gachaCardResultView) {}
  void OnGachaAllBooksResultConfirmClick() {}
  void OnGachaAllBooksAutomaticOpenConfirmClick() {}
  void OnOpenPromotionUrl(const std::string& androidUrl, const std::string& iosUrl) {}
};

}  // namespace Varek::Controller::Gacha
