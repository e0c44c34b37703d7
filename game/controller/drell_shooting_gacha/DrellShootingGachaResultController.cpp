/*
 * Shows what a draw has brought and lets the player convert kinds of prizes or receive everything.
 * Each action goes from a question popup to a call, and from its answer to a popup with the
 * results. The scene's copy of the draw response is the shared state: a conversion updates it, and
 * the later popups and the decision to return to the top are based on it. A failed call leads to
 * the home scene instead.
 */
#include "game/controller/drell_shooting_gacha/DrellShootingGachaResultController.h"

#include "game/config/drell_shooting_gacha/DrellShootingGachaDefine.h"
#include "game/event_handler/common/IEventMask.h"

namespace Varek::Controller::DrellShootingGacha {

using Define = DrellShootingGachaDefine;

SCENE("DrellShootingGachaResult", DrellShootingGachaResultController);

void DrellShootingGachaResultController::Initialize(const BaseInitialData& data) {
  // This scene is opened with a draw's response instead of the top response, so it doesn't use the
  // base class's Initialize.
  if (const auto* initial = data.As<InitialData>()) getDrellShootingGachaExecRes = initial->res;
}

void DrellShootingGachaResultController::OnStart() {
  CheckItemMasters();
  resultView->Init(getDrellShootingGachaExecRes);
}

// --- Converting

void DrellShootingGachaResultController::OnExchangeButtonClick(int typeId) {
  // Asks about the first kind with this id. If no kind has it, no popup appears.
  for (const auto& kind : getDrellShootingGachaExecRes.gainObjectList)
    if (kind.typeId == typeId) return AskToConvert({{kind.typeName, kind.exchangeResultTextList}}, typeId);
}

void DrellShootingGachaResultController::OnSpecialButtonClick() {
  std::vector<Popup::Kind> kinds;
  for (const auto& kind : getDrellShootingGachaExecRes.gainObjectList)
    kinds.push_back({kind.typeName, kind.exchangeResultTextList});
  // The id 0 stands for all kinds at once, both here and in Convert.
  AskToConvert(std::move(kinds), 0);
}

void DrellShootingGachaResultController::AskToConvert(std::vector<Popup::Kind> kinds, int typeId) {
  OnShowPopup(Define::ResultExchangePopupName,
              Popup::InitialData{.title = Define::ResultExchangeTitleText(),
                                 .warning = Define::ResultExchangeWarningText(),
                                 .kinds = std::move(kinds),
                                 .isQuestion = true,
                                 .okAct = [this, typeId] { OnExchangeConfirmButtonClick(typeId); }});
}

Routine DrellShootingGachaResultController::Convert(int typeId) {
  // Lives until the coroutine ends, also on the early return, so the mask covers the whole wait
  // for the answer.
  const EventMaskCanvasScope mask(MaskType::Scene);
  const auto answer = co_await DrellShootingGachaApi::DrellShootingGachaResultExchangeExec(
      {typeId}, {}, Callback(this, &DrellShootingGachaResultController::TellAndGoHome));
  // The error callback has taken over by then, and the box stays as it was.
  if (!answer) co_return;
  auto& box = getDrellShootingGachaExecRes;
  // The texts for receiving change with a conversion. They are replaced here because the receive
  // popup reads them from the box.
  box.receiveResultTextList = answer->receiveResultTextList;
  for (auto& kind : box.gainObjectList) {
    // Marks what the call has converted. With id 0 and kinds 1, 2 and 3, of which 2 is not
    // changeable, kinds 1 and 3 are marked; with id 3 only kind 3 is.
    if (!kind.isChangeable || (typeId != 0 && typeId != kind.typeId)) continue;
    kind.SetExchanged(true);
    resultView->ResetAfterEchange(kind.typeId);
  }
  TellWhatHasCome(answer->resultList, {this, &DrellShootingGachaResultController::OnExchangeConfirmCloseButtonClick});
}

void DrellShootingGachaResultController::OnExchangeConfirmCloseButtonClick() {
  const auto& box = getDrellShootingGachaExecRes;
  // Goes back to the top after an automatic exchange, or when nothing is left to receive or
  // convert. While either is still possible the player stays with the box.
  if (box.isAutoExchange || (!box.IsStillCanReceiveItem() && !box.IsStillCanExchangeItem())) OnReturnToTopButtonClick();
}

// --- Receiving

void DrellShootingGachaResultController::OnAllReceiveButtonClick() {
  // The title turns into a warning while something could still be converted, as receiving takes
  // the whole box.
  const auto& box = getDrellShootingGachaExecRes;
  OnShowPopup(Define::ResultReceivePopupName,
              Popup::InitialData{.title = box.IsStillCanExchangeItem() ? Define::ResultReceiveWarningTitleText()
                                                                       : Define::ResultReceiveTitleText(),
                                 .kinds = {{.lines = box.receiveResultTextList}},
                                 .isQuestion = true,
                                 .okAct = {this, &DrellShootingGachaResultController::OnAllReceiveConfirmButtonClick}});
}

Routine DrellShootingGachaResultController::ReceiveAll() {
  const EventMaskCanvasScope mask(MaskType::Scene);
  const auto answer = co_await DrellShootingGachaApi::DrellShootingGachaResultReceiveAllExec(
      {}, Callback(this, &DrellShootingGachaResultController::TellAndGoHome));
  // After receiving there is nothing more to do here, so closing the popup always leads to the
  // top, unlike after a conversion.
  if (answer)
    TellWhatHasCome(answer->resultList, {this, &DrellShootingGachaResultController::OnReturnToTopButtonClick});
}

void DrellShootingGachaResultController::TellWhatHasCome(const std::vector<std::string>& resultList,
                                                         Callback<> closeAct) {
  OnShowPopup(Define::ResultReceiveConfirmPopupName,
              Popup::InitialData{.title = Define::ResultReceiveConfirmTitleText(),
                                 .kinds = {{.lines = resultList}},
                                 .okAct = std::move(closeAct)});
}

void DrellShootingGachaResultController::OnReturnToTopButtonClick() {
  DoNotAddQueueDataTransitionSceneStart(SceneType::DrellShootingGachaTop, {});
}

}  // namespace Varek::Controller::DrellShootingGacha
