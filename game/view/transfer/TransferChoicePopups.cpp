/*
 * Holds two kinds of popups that come before a take-over: the choice between id and social
 * account, and the warning about bought crystals. Each has a twin for AP, which differs by its
 * type or by IsForAP. The choice goes to the handler that TransferServerRow::Title finds, together
 * with the region. The warning's button instead looks up which twin it stands in and calls the
 * matching handler method.
 */
#include "engine/core/scene/SceneManager.h"
#include "game/config/ViewDefine.h"
#include "game/global/language/LocalizationManager.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/transfer/TransferServerRow.h"

// What a player is asked before a transfer.
namespace Varek::View::Transfer {

// By an id, or by a social account.
class TransferSelectPopupView : public PopupView {
 protected:
  virtual bool IsForAP() const { return false; }
  void OnStart() override {
    takeOverFromIdButton->SetAction(TakeOver(true));
    takeOverFromSnsButton->SetAction(TakeOver(false));
  }

 private:
  // IsForAP is asked once, when OnStart sets the action, but the stored region is read at the
  // click. For AP the region is ASIA, whatever is stored.
  Callback<> TakeOver(bool isById) const {
    return [isById, isForAP = IsForAP()] {
      const auto server = isForAP ? Config::ServerType::ASIA : TransferServerRow::StoredRegion();
      TransferServerRow::Title()->OnSelectTakeOver(isById, server, isForAP);
    };
  }

  WIRED(Text, titleText);
  WIRED(HidePagePopupButton, takeOverFromIdButton);
  WIRED(HidePagePopupButton, takeOverFromSnsButton);
  WIRED(HidePagePopupButton, closeButton);
};

class TransferSelectPopupViewForAP : public TransferSelectPopupView {
  bool IsForAP() const override { return true; }
};

class TransferInputDifferentPlatformButton : public BaseButton<ITransferInputEventHandler> {
  void Execute(ITransferInputEventHandler& controller) override;
};

// Warns of what becomes of bought crystals on another phone system.
class TransferConsentConfirmPopupParts : public PopupView {
 protected:
  void OnStart() override {
    constexpr auto Localize = LocalizationManager::LocalizeScript;
    // The sentence is localized in three pieces, so that only the middle one gets the colour. Each
    // piece is a lookup key of its own, and changing its characters changes the key.
    commonQuestionPopupDescriptionText->SetText(
        Localize("iOSとAndroid間での引き継ぎを行なう場合、\n") +
        Config::ViewDefine::ColorText(Localize("有償魔晶石は無償魔晶石に変更されますので"), "B42F00") +
        Localize("ご了承ください。"));
    // Comes after SetText, because the popup is to grow with the text that was just set.
    GrowWith(*commonQuestionPopupDescriptionText);
  }

 private:
  WIRED(Text, titleText);
  WIRED(Text, commonQuestionPopupDescriptionText);
  WIRED(HidePagePopupButton, closeButton);
  WIRED(TransferInputDifferentPlatformButton, okBtn);
};

// Adds nothing but its type, by which the button below tells the twins apart.
class TransferConsentConfirmPopupPartsForAP : public TransferConsentConfirmPopupParts {};

void TransferInputDifferentPlatformButton::Execute(ITransferInputEventHandler& controller) {
  // The twin has to be tried first: it is a PopupView too, so the general lookup below would also
  // find it.
  if (const auto twin = GetComponentInParent<TransferConsentConfirmPopupPartsForAP>())
    return controller.OnDifferentPlatformWarningButtonClickForAP(twin);
  controller.OnDifferentPlatformWarningButtonClick(GetComponentInParent<PopupView>());
}

PREFAB("Popup/Login/TransferSelectPopup", TransferSelectPopupView);
PREFAB("Popup/Login/TransferSelectPopupForAP", TransferSelectPopupViewForAP);
PREFAB("Prefab/Varek/CommonPopup/TransferConsentConfirmPopup", TransferConsentConfirmPopupParts);
PREFAB("Prefab/Varek/CommonPopup/TransferConsentConfirmPopupForAP", TransferConsentConfirmPopupPartsForAP);

}  // namespace Varek::View::Transfer
