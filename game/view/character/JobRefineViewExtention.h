#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "engine/ui/control/Button.h"
#include "game/event_handler/character/CharacterListEvents.h"
#include "game/model/character/CharacterListExtensionModel.h"

namespace Varek::View::Character {

// The buttons over a list of jobs that open its filter and its order, with the settings of its page.
class JobRefineViewExtention : public Component {
 public:
  void SetCharacterListExtensionMstId(CharacterListExtensionMstId page);
  void UpdateCharacterListExtensionModel();  // after a popup has stored them
  const Varek::CharacterListExtensionModel& CharacterListExtensionModel() const { return *characterListExtensionModel; }
  void SetCharacterListExtensionModel(Varek::CharacterListExtensionModel settings);
  bool IsRefineOn() const;

  void OnJobRefineButtonClicked() { Open("DeckCardRefinePopupParts"); }
  void OnJobSortButtonClicked() { Open("DeckCardSortingPopupParts"); }

 private:
  void OnCreate() override;
  void Open(const std::string& popupName);

  WIRED(Button, refineButton);
  WIRED(Image, refineButtonToggle);
  WIRED(Button, sortButton);
  WIRED(Text, sortValueText);
  CharacterListExtensionMstId id{};
  Ptr<Varek::CharacterListExtensionModel> characterListExtensionModel;
};

}  // namespace Varek::View::Character

namespace Varek {
using View::Character::JobRefineViewExtention;
}
