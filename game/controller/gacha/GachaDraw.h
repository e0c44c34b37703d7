#pragma once
#include "engine/core/Callback.h"
#include "engine/core/scene/Component.h"
#include "game/event_handler/gacha/IGachaEventHandler.h"
#include "game/model/gacha/GachaMstModel.h"
#include "game/net/common/AppMsgPackDataApi.h"
#include "game/net/gacha/GachaExecRes.h"

namespace Varek::View::Common {
class PopupView;
}

namespace Varek::Controller::Gacha {

class GachaAnimationController;

// The way from a draw button to the server's answer: whether the player can pay, the bonus to choose, the question, the
// call. A part of the gacha's screen, which hands the events over. What was drawn is shown by GachaPresentation.
class GachaDraw : public Component {
 public:
  using GachaMstModel = IGachaEventHandler::GachaMstModel;
  using DrawButton = Ref<View::Gacha::GachaOneTimeButtonView>;

  void OnGachaButtonClick(DrawButton view);
  void OnGachaShopButtonClick();
  void OnGachaStepupLapBonusSelectionOkButtonClick(Ref<View::Gacha::GachaStepupLapBonusSelectPopup> popup);
  void OnGachaButtonConfirmClick(const GachaMstModel& gachaMstModel, Ref<View::Gacha::GachaConfirmPopupView> popupView);

  // What the player lacks has been said when these are false.
  bool CheckIfHaveEnoughToDraw(const DrawButton& view);
  bool CheckIfCoinIsEnough(const DrawButton& view);
  bool CheckIfTicketIsEnough(const DrawButton& view);
  bool CheckOtherPayItemIsEnough(const DrawButton& view) const;  // says nothing

  void SelectBonus(DrawButton view, std::function<void(DrawButton)> onShowGachaConfirmPopupView);
  void ShowGachaConfirmPopupView(DrawButton view);
  // Draws, and shows it, for every kind of gacha but recycling.
  void OnCommonGachaExec(const GachaMstModel& gachaMstModel, Ref<View::Common::PopupView> popupView, int repeatCount,
                         std::vector<int> limitBreakCardMstIdList, bool isUseOtherPayItem);
  // A failed draw leads to the title, where it is known what was paid.
  ApiErrors LeadToTitle();
  // The answer is there: the presentation begins as soon as it has its pictures.
  Routine GachaExecPostProcess(GachaExecRes answer);

 private:
  GachaAnimationController& Screen() const;
  Callback<> Cancel() const;
  void ShowBonusSelectionPopup(DrawButton view, std::function<void(DrawButton)> onShowGachaConfirmPopupView);
  void ShowRefusal(int currentAmount, bool gachaRefused, const DrawButton& view);
  Routine Exec(GachaMstModel gachaMstModel, std::vector<int> limitBreakCardMstIdList, bool isUseOtherPayItem);
  void UpdateGachaCountDownTime(int gachaMstId);
};

}  // namespace Varek::Controller::Gacha
