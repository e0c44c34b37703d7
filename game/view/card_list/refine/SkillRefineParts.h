#pragma once
#include "engine/ui/control/InputField.h"
#include "game/view/card_list/CardListButtons.h"
#include "game/view/card_list/refine/RefineParts.h"

// The criteria that search the texts of skills. A button's label is what it searches for: changing a label changes the
// filter.
namespace Varek::View::CardList {

// The patterns that find a text with none of the words of the row's other buttons.
std::string DenialOfOthers(const ChoiceRow& row, int value);

template <auto Family, int Other = -1>
class WordRow : public FamilyRow<Family> {
 public:
  void SetValue(int value, bool isSelected) override {
    const ChoiceRow& buttons = *this->row;
    std::string& words = this->EntryOf(value);
    words.clear();
    if (isSelected) words = value == Other ? DenialOfOthers(buttons, value) : buttons.ButtonOf(value)->LabelText();
  }
};

class ProtectorAttributeParts : public WordRow<&CardListExtensionModel::CardRefineProtectorAttributeDic,
                                               static_cast<int>(CardRefineAttribute::None)> {};
class ProtectorWeponTypeParts : public WordRow<&CardListExtensionModel::CardRefineProtectorWeponTypeDic> {};
class ProtectorSetEffectTypeParts : public WordRow<&CardListExtensionModel::CardRefineProtectorSetEffectTypeDic,
                                                   static_cast<int>(CardRefineProtectorSetEffectType::Other)> {};
class NightmareEffectTypeParts : public WordRow<&CardListExtensionModel::CardRefineNightmareEffectTypeDic,
                                                static_cast<int>(CardRefineNightmareEffectType::Other)> {};
class WeponFrontSkillParts : public WordRow<&CardListExtensionModel::CardRefineMaxTargetNumberTypeDic> {};

class SkillKindRow : public WordRow<&CardListExtensionModel::CardRefineSkillKindTypeDic> {};
class BuffDebuffRow : public WordRow<&CardListExtensionModel::CardRefineBuffDebuffWeaponTypeDic> {};
class AutoSkillRow : public WordRow<&CardListExtensionModel::CardRefineWeponAutoSkillTypeDic> {};
class LimitBreakBaseRow : public WordRow<&CardListExtensionModel::CardRefineWeponLimitBreakSkillBaseTypeDic> {};
class LimitBreakEffectRow : public WordRow<&CardListExtensionModel::CardRefineWeponLimitBreakSkillEffectTypeDic> {};

// A criterion of several rows, which are its children.
class RefineRows : public BaseCardPopupParts {
 public:
  void OnSetAllResetButton() override;
  void SetButtonList(const Ptr<Settings>& model) override;  // does nothing without settings

 protected:
  void OnCreate() override;
};

class WeponLimitBreakSkillParts : public RefineRows {
  WIRED(LimitBreakBaseRow, baseButtonList);
  WIRED(LimitBreakEffectRow, effectButtonList);
};

class FreeWordLine : public Component {
 public:
  WIRED(InputField, inputField);
  WIRED(CardResetButton, resetInputFieldButton);
};

// Free words, the skills in which to search, and at most two effects.
class WeponQuestSkillParts : public RefineRows, public ICardResetEventHandler {
 public:
  void OnSetAllResetButton() override;
  void SetButtonList(const Ptr<Settings>& model) override;
  void OnClickCardReset() override { SetText(""); }
  const std::string& WeponQuestSkillInputText() const { return freeWord->inputField->GetText(); }
  // What stands in brackets, a skill's level, becomes a word of its own.
  void ValueTextChange(const std::string& inputFreeWord);

 protected:
  void OnCreate() override;

 private:
  void SetText(const std::string& text);
  void OnInputText();
  void SetButtonAppearance();

  WIRED(FreeWordLine, freeWord);
  WIRED(SkillKindRow, skillTypeButtonList);
  WIRED(BuffDebuffRow, buffDebuffWeponTypeList);
  Ptr<Settings> settings = MakePtr<Settings>();
};

// The shortcuts and the field exclude each other. What is typed is no part of the settings.
class WeponAutoSkillParts : public RefineRows {
 public:
  enum class InputMode { None, InputField, ShortCutButton };

  void OnSetAllResetButton() override;
  InputMode Mode() const;

 protected:
  void OnCreate() override;

 private:
  void SetEnables();

  WIRED(AutoSkillRow, shortCutButtonList);
  WIRED(InputField, weponAutoSkillInputField);
};

}  // namespace Varek::View::CardList
