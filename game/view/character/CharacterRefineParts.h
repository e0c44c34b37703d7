#pragma once
#include "game/view/character/JobRefineViewExtention.h"
#include "game/view/common/BaseButton.h"

// The groups of the popup that filters jobs, and the OK buttons of that and of the one that sorts them.
namespace Varek::View::Character {

class CharacterRefineParts : public Component {
 public:
  void SetButtonList(CharacterListExtensionModel& settings) { PENDING("shows a group of filters for jobs"); }
  void OnSetAllResetButton() { PENDING("switches a group of filters for jobs off"); }
};

class CharacterAcquiredRefineParts : public CharacterRefineParts {};
class CharacterLevelRefineParts : public CharacterRefineParts {};
class CharacterWeaponRefineParts : public CharacterRefineParts {};
class CharacterSupportSkillAcquiredRefineParts : public CharacterRefineParts {};
class CharacterSupportSkillStatusRefineParts : public CharacterRefineParts {};

class CharacterUniqueIdRefineParts : public CharacterRefineParts {
 public:
  void Setup() { PENDING("makes a filter for each character"); }
};

class CharacterMultipleRefineParts : public CharacterRefineParts {
 public:
  void SetButtonText(CharacterMultipleType multipleType, const std::string& text) { PENDING("renames a filter"); }
};

class CharacterRefineOkButton : public BaseButton<ICharacterRefineEventHandler> {
  void Execute(ICharacterRefineEventHandler& controller) override { PENDING("stores the filter of a list of jobs"); }
};

class CharacterSortOkButton : public BaseButton<ICharacterSortEventHandler> {
  void Execute(ICharacterSortEventHandler& controller) override { PENDING("stores the order of a list of jobs"); }
};

}  // namespace Varek::View::Character
