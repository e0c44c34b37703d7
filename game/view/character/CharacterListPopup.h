#pragma once
#include "game/event_handler/character/CharacterListEvents.h"
#include "game/model/character/CharacterListExtensionModel.h"
#include "game/view/common/popup/GeneralPopupView.h"

namespace Varek::View::Character {

// The base of the two popups of a list of jobs. Each writes into a fresh copy of the page's settings, which only its OK
// stores.
class CharacterListPopup : public PopupView {
 public:
  using Settings = Ptr<CharacterListExtensionModel>;

  struct InitData {
    explicit InitData(CharacterListExtensionMstId page);

    CharacterListExtensionMstId characterExtensionMstId;
    Settings characterListExtensionModel;
  };

  bool SetData(const BaseInitialData& data) override;
  void Confirm();  // stores the settings, and closes

 protected:
  virtual void Initialize(CharacterListExtensionMstId list, const Settings& settings) = 0;

  std::optional<InitData> initData;

 private:
  WIRED(Text, titleText);
  WIRED(HidePagePopupButton, closeButton);
};

template <auto Operation>
class CharacterListOkButton : public ClickButton<Operation> {
 protected:
  void Execute(typename Common::OperationOf<decltype(Operation)>::Handler& controller) override {
    this->template GetComponentInParent<CharacterListPopup>()->Confirm();
    (controller.*Operation)();
  }
};

class CharacterRefineOkButton
    : public CharacterListOkButton<&ICharacterRefineEventHandler::OnCharacterRefineOkButtonClicked> {};
class CharacterSortOkButton
    : public CharacterListOkButton<&ICharacterSortEventHandler::OnCharacterSortOkButtonClicked> {};

}  // namespace Varek::View::Character

namespace Varek {
using View::Character::CharacterListPopup;
using View::Character::CharacterRefineOkButton;
using View::Character::CharacterSortOkButton;
}  // namespace Varek
