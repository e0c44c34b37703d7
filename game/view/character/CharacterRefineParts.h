#pragma once
#include "game/model/character/CharacterListExtensionModel.h"
#include "game/view/card_list/ChoiceRow.h"

// The criteria of the popup that filters jobs.
namespace Varek::View::Character {

// A grid of buttons, each of which switches one option in the settings that it was given.
class CharacterRefineParts : public Component {
 public:
  using Settings = CharacterListExtensionModel;

  void SetButtonList(const Ptr<Settings>& given);  // without settings everything is switched off
  void OnSetAllResetButton() { SetButtonList({}); }

 protected:
  struct Option {
    Ref<ChoiceButton> button;
    std::function<bool*(Settings&)> switchIn;  // none when the settings lack it; its button is then hidden
  };

  void AddOption(Option option);
  template <class Entry>
  void AddOption(const Ref<ChoiceButton>& button, Model::Character::RefineSwitches<Entry> Settings::* family,
                 Entry entry) {
    AddOption({button, [=](Settings& settings) { return (settings.*family).Find(entry); }});
  }
  // The options are made when they are first needed.
  virtual void Setup() = 0;

  std::vector<Option> options;

 private:
  Ptr<Settings> settings;
};

// One button of its row for each entry of a family.
template <auto Family>
class CharacterFamilyRow : public CharacterRefineParts {
 protected:
  using Entry = decltype((std::declval<Settings&>().*Family).front().first);

  void Setup() override {
    for (const int value : row->Values()) AddOption(row->ButtonOf(value), Family, static_cast<Entry>(value));
  }

  WIRED_SELF(ChoiceRow, row);
};

class CharacterLevelRefineParts : public CharacterFamilyRow<&CharacterListExtensionModel::isJobLevelTypeDic> {};
class CharacterWeaponRefineParts : public CharacterFamilyRow<&CharacterListExtensionModel::isWeaponTypeDic> {};
class CharacterSupportSkillAcquiredRefineParts
    : public CharacterFamilyRow<&CharacterListExtensionModel::isSupportSkillAcquiredTypeDic> {};
class CharacterSupportSkillStatusRefineParts
    : public CharacterFamilyRow<&CharacterListExtensionModel::isSupportSkillStatusTypeDic> {};
class CharacterMultipleRefineParts : public CharacterFamilyRow<&CharacterListExtensionModel::isMultipleTypeDic> {
 public:
  void SetButtonText(CharacterMultipleType multipleType, const std::string& text) {
    row->ButtonOf(static_cast<int>(multipleType))->labelText->SetText(text);
  }
};

// For the collection: only what the player has.
class CharacterAcquiredRefineParts : public CharacterRefineParts {
  void Setup() override {
    AddOption({row->buttons.at(0), [](Settings& settings) { return &settings.isAcquired; }});
  }

  WIRED_SELF(ChoiceRow, row);
};

// The characters of the story, and then the collaborations.
class CharacterUniqueIdRefineParts : public CharacterRefineParts {
 public:
  void Setup() override;

 private:
  Ref<ChoiceButton> AddButton(const std::string& name, const std::string& label);

  WIRED_TEMPLATE(ChoiceButton, characterUniqueIdButton);
};

}  // namespace Varek::View::Character

namespace Varek {
using View::Character::CharacterAcquiredRefineParts;
using View::Character::CharacterLevelRefineParts;
using View::Character::CharacterMultipleRefineParts;
using View::Character::CharacterRefineParts;
using View::Character::CharacterSupportSkillAcquiredRefineParts;
using View::Character::CharacterSupportSkillStatusRefineParts;
using View::Character::CharacterUniqueIdRefineParts;
using View::Character::CharacterWeaponRefineParts;
}  // namespace Varek
