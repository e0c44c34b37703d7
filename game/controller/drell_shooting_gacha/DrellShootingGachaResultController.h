#pragma once
#include "game/controller/drell_shooting_gacha/DrellShootingGachaBaseController.h"
#include "game/view/drell_shooting_gacha/DrellShootingGachaResultPopupView.h"
#include "game/view/drell_shooting_gacha/DrellShootingGachaResultView.h"

namespace Varek::Controller::DrellShootingGacha {

// The player's box after a draw. Kinds of prizes can be converted, one by one, until the rest is received. After a draw
// with all tickets everything is converted at once. There is no other way out, also not by the back key: who leaves
// finds the box again.
class DrellShootingGachaResultController : public DrellShootingGachaPagedController,
                                           public IDrellShootingGachaResultEventHandler {
 public:
  using InitialData = DrellShootingGachaResultInitialData;

  BackType ViewBackType() const override { return BackType::Black; }
  void Initialize(const BaseInitialData& data) override;

  void OnTabClick(int tabId) override { resultView->OnTabClick(tabId); }
  void OnExchangeButtonClick(int typeId) override;
  void OnSpecialButtonClick() override;
  void OnExchangeConfirmButtonClick(int typeId) override { StartTask(Convert(typeId)); }
  void OnAllReceiveButtonClick() override;
  void OnAllReceiveConfirmButtonClick() override { StartTask(ReceiveAll()); }
  void OnExchangeConfirmCloseButtonClick() override;
  void OnReturnToTopButtonClick() override;

 protected:
  void OnStart() override;

 private:
  using Popup = View::DrellShootingGacha::DrellShootingGachaResultPopupView;

  Routine Convert(int typeId);
  Routine ReceiveAll();
  void AskToConvert(std::vector<Popup::Kind> kinds, int typeId);
  void TellWhatHasCome(const std::vector<std::string>& resultList, Callback<> closeAct);
  PrizePagesView& Pages() override { return resultView->CurrentPages(); }

  WIRED(View::DrellShootingGacha::DrellShootingGachaResultView, resultView);
  GetDrellShootingGachaExecRes getDrellShootingGachaExecRes;
};

}  // namespace Varek::Controller::DrellShootingGacha
