#include "game/controller/drell_shooting_gacha/DrellShootingGachaResultController.h"

#include "game/config/drell_shooting_gacha/DrellShootingGachaDefine.h"
#include "game/view/common_canvas/mask/EventMaskCanvas.h"

namespace Varek::Controller::DrellShootingGacha {

using Define = DrellShootingGachaDefine;
using Box = DrellShootingGachaResultController;

SCENE("DrellShootingGachaResult", DrellShootingGachaResultController);

void Box::Initialize(const BaseInitialData& data) {
  if (const auto* initial = data.As<InitialData>()) getDrellShootingGachaExecRes = initial->res;
}

void Box::OnStart() {
  CheckItemMasters();
  resultView->Init(getDrellShootingGachaExecRes);
}

// --- Converting

void Box::OnExchangeButtonClick(int typeId) {
  for (const auto& kind : getDrellShootingGachaExecRes.gainObjectList)
    if (kind.typeId == typeId) return AskToConvert({{kind.typeName, kind.exchangeResultTextList}}, typeId);
}

void Box::OnSpecialButtonClick() {
  std::vector<Popup::Kind> kinds;
  for (const auto& kind : getDrellShootingGachaExecRes.gainObjectList)
    kinds.push_back({kind.typeName, kind.exchangeResultTextList});
  AskToConvert(std::move(kinds), 0);
}

void Box::AskToConvert(std::vector<Popup::Kind> kinds, int typeId) {
  OnShowPopup(Define::ResultExchangePopupName,
              Popup::InitialData{.title = Define::ResultExchangeTitleText(),
                                 .warning = Define::ResultExchangeWarningText(),
                                 .kinds = std::move(kinds),
                                 .isQuestion = true,
                                 .okAct = [this, typeId] { OnExchangeConfirmButtonClick(typeId); }});
}

Routine Box::Convert(int typeId) {
  const EventMaskCanvasScope mask(MaskType::Scene);
  const auto answer = co_await DrellShootingGachaApi::DrellShootingGachaResultExchangeExec(
      {typeId}, {}, Callback(this, &Box::TellAndGoHome));
  if (!answer) co_return;
  auto& box = getDrellShootingGachaExecRes;
  box.receiveResultTextList = answer->receiveResultTextList;
  for (auto& kind : box.gainObjectList) {
    if (!kind.isChangeable || (typeId != 0 && typeId != kind.typeId)) continue;
    kind.SetExchanged(true);
    resultView->ResetAfterEchange(kind.typeId);
  }
  TellWhatHasCome(answer->resultList, {this, &Box::OnExchangeConfirmCloseButtonClick});
}

void Box::OnExchangeConfirmCloseButtonClick() {
  const auto& box = getDrellShootingGachaExecRes;
  if (box.isAutoExchange || (!box.IsStillCanReceiveItem() && !box.IsStillCanExchangeItem())) OnReturnToTopButtonClick();
}

// --- Receiving

void Box::OnAllReceiveButtonClick() {
  const auto& box = getDrellShootingGachaExecRes;
  OnShowPopup(Define::ResultReceivePopupName,
              Popup::InitialData{.title = box.IsStillCanExchangeItem() ? Define::ResultReceiveWarningTitleText()
                                                                       : Define::ResultReceiveTitleText(),
                                 .kinds = {{.lines = box.receiveResultTextList}},
                                 .isQuestion = true,
                                 .okAct = {this, &Box::OnAllReceiveConfirmButtonClick}});
}

Routine Box::ReceiveAll() {
  const EventMaskCanvasScope mask(MaskType::Scene);
  const auto answer =
      co_await DrellShootingGachaApi::DrellShootingGachaResultReceiveAllExec({}, Callback(this, &Box::TellAndGoHome));
  if (answer) TellWhatHasCome(answer->resultList, {this, &Box::OnReturnToTopButtonClick});
}

void Box::TellWhatHasCome(const std::vector<std::string>& resultList, Callback<> closeAct) {
  OnShowPopup(Define::ResultReceiveConfirmPopupName,
              Popup::InitialData{.title = Define::ResultReceiveConfirmTitleText(),
                                 .kinds = {{.lines = resultList}},
                                 .okAct = std::move(closeAct)});
}

void Box::OnReturnToTopButtonClick() { DoNotAddQueueDataTransitionSceneStart(SceneType::DrellShootingGachaTop, {}); }

}  // namespace Varek::Controller::DrellShootingGacha
