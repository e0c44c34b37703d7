#pragma once
#include "game/view/character_board/CharacterBoardPopupParts.h"
#include "game/view/common/AmountChange.h"

namespace Varek::Model::User {
class UserModel;
}

namespace Varek::View::CharacterBoard {

class CharacterBoardStonePopupView;

// Leaves it to the screen to close the popup.
class CharacterBoardStonePopupOkButton : public BaseButton<ICharacterBoardEventHandler> {
 protected:
  void Execute(ICharacterBoardEventHandler& controller) override;
};

// Asks before an opened node gets another ability for crystals. Who has too few is asked whether to go to their shop.
class CharacterBoardStonePopupView : public Common::PopupView {
 public:
  struct InitialData {
    Ref<CharacterBoardNodeView> NodeView;
    Ptr<Model::User::UserModel> userModel;
    int price{};
  };

  bool SetData(const BaseInitialData& data) override;
  void SetView(int balance, int price);
  const Ref<CharacterBoardNodeView>& NodeView() const { return nodeView; }
  CharacterBoardReselectPopupOkType OkType() const { return okType; }

 private:
  WIRED(Text, confirmText);
  WIRED(Text, crystalHeadingText);
  WIRED(Common::AmountChange, crystalAmount);
  WIRED(HidePagePopupButton, cancelButton);
  WIRED(CharacterBoardStonePopupOkButton, okButton);
  Ref<CharacterBoardNodeView> nodeView;
  CharacterBoardReselectPopupOkType okType{};
};

// Asks before an item is used up so that more nodes may be opened.
class CharacterBoardAddOpenNodeLimitNumPopupView : public Common::PopupView {
 public:
  struct InitData {
    MaterialInfo materialInfo;
    int addOpenNodeLimitNum{};
    Callback<> okAction, cancelAction;  // a button without one isn't there
  };

  bool SetData(const BaseInitialData& data) override;
  void SetView(const InitData& data);

 private:
  WIRED(CharacterBoardPopupMaterialView, materialView);
  WIRED(Text, titleText);
  WIRED(CharacterBoardPopupButtons, buttons);
};

}  // namespace Varek::View::CharacterBoard
