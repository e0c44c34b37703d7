/*
 * Fills two popups that ask before something is paid: crystals for another ability, or an item for
 * more openings. SetData unpacks what the popup was given and passes it to SetView, which compares
 * what is owned with what is needed and words the question to suit. Nothing is spent here; the
 * answer goes to the controller or to the callbacks.
 */
#include "game/view/character_board/CharacterBoardPayPopups.h"

#include "engine/core/scene/SceneManager.h"
#include "game/model/item/ItemModel.h"
#include "game/model/user/UserModel.h"

namespace Varek::View::CharacterBoard {

using Define = CharacterBoardDefine;

PREFAB("Popup/CharacterBoard/CharacterBoardStonePopup", CharacterBoardStonePopupView);
PREFAB("Popup/CharacterBoard/CharacterBoardAddOpenNodeLimitNumPopup", CharacterBoardAddOpenNodeLimitNumPopupView);

void CharacterBoardStonePopupOkButton::Execute(ICharacterBoardEventHandler& controller) {
  const auto view = GetComponentInParent<CharacterBoardStonePopupView>();
  controller.OnClickStonePopupOkButton(view->NodeView(), view->OkType());
}

bool CharacterBoardStonePopupView::SetData(const BaseInitialData& data) {
  const auto* given = data.As<InitialData>();
  if (!given) return false;
  nodeView = given->NodeView;
  SetView(given->userModel->Coin(), given->price);
  return true;
}

// Having exactly the price is enough: 50 of 50 shows a change to 0. With 30 of 50 the balance
// stands alone, and okType sends OK to the shop.
void CharacterBoardStonePopupView::SetView(int balance, int price) {
  using enum CharacterBoardReselectPopupOkType;
  const bool isEnough = balance >= price;
  okType = isEnough ? Reselect : ItemShopCrystal;
  confirmText->SetText(isEnough ? Define::PopupTitleTextSkillReselect(price) : Define::PopupTitleTextNotEnoughStone());
  if (isEnough) {
    crystalAmount->Show(balance, balance - price);
  } else {
    crystalAmount->ShowHeld(balance);
  }
}

bool CharacterBoardAddOpenNodeLimitNumPopupView::SetData(const BaseInitialData& data) {
  const auto* given = data.As<InitData>();
  if (given) SetView(*given);
  return given;
}

// A shortage changes only the title. Whether there is an OK button depends on okAction alone.
void CharacterBoardAddOpenNodeLimitNumPopupView::SetView(const InitData& data) {
  const auto& [item, need] = data.materialInfo;
  const bool isShort = !item || item->Count() < need;
  materialView->SetView(item, need);
  titleText->SetText(isShort ? Define::PopupAddOpenNodeLimitNumShortageText()
                             : Define::PopupAddOpenNodeLimitNumText(data.addOpenNodeLimitNum));
  buttons->SetUp(Define::PopupButtonTextOk(), data.okAction, Define::PopupButtonTextCancel(), data.cancelAction);
}

}  // namespace Varek::View::CharacterBoard
