/*
 * Runs the criteria that search skill texts, each made of several rows and some with a text field.
 * RefineRows hands resets and settings down to its rows and passes their onChosen up. The quest
 * skill part also keeps its free words in the settings, so it needs the same settings object as
 * its rows. The rows' onChanged drives which buttons can be pressed, which keeps that right after
 * taps, loading and resets alike.
 */
#include "game/view/card_list/refine/SkillRefineParts.h"

#include "engine/data/Format.h"
#include "engine/data/Regex.h"
#include "engine/data/Text.h"
#include "game/config/ViewDefine.h"

namespace Varek::View::CardList {

// Each word of the other labels becomes a pattern that refuses any text containing it, and a space
// follows each pattern. Other labels "Fire" and "Ice Snow" give "^(?!.*Fire).*$ ^(?!.*Ice).*$
// ^(?!.*Snow).*$ ". The button's own label is left out.
std::string DenialOfOthers(const ChoiceRow& row, int value) {
  constexpr const char* DenialFormat = "^(?!.*{0}).*$";
  constexpr const char* MatchSplitString = " ";
  std::string patterns;
  for (const int other : row.Values())
    for (const std::string& word : Split(row.ButtonOf(other)->LabelText(), MatchSplitString))
      if (other != value && !word.empty()) patterns += Format(DenialFormat, word) + MatchSplitString;
  return patterns;
}

void RefineRows::OnCreate() {
  for (const auto& row : GetObject().GetComponentsInChildren<RefineRow>(true))
    row->onChosen.Add([this] { onChosen(); });
}

void RefineRows::OnSetAllResetButton() {
  for (const auto& row : GetObject().GetComponentsInChildren<RefineRow>(true)) row->OnSetAllResetButton();
}

void RefineRows::SetButtonList(const Ptr<Settings>& model) {
  if (!model) return;
  for (const auto& row : GetObject().GetComponentsInChildren<RefineRow>(true)) row->SetButtonList(model);
}

void WeponQuestSkillParts::OnCreate() {
  // The base call connects the rows' onChosen to this part's; without it, taps in the rows would
  // go unheard outside.
  RefineRows::OnCreate();
  freeWord->resetInputFieldButton->SetEventTarget(&GetObject());
  freeWord->inputField->onValueChanged.Add([this](const std::string&) { OnInputText(); });
  freeWord->inputField->onEndEdit.Add([this](const std::string& text) { ValueTextChange(text); });
  buffDebuffWeponTypeList->onChanged.Add([this] { SetButtonAppearance(); });
}

void WeponQuestSkillParts::OnSetAllResetButton() {
  SetText("");
  RefineRows::OnSetAllResetButton();
}

void WeponQuestSkillParts::SetButtonList(const Ptr<Settings>& model) {
  if (!model) return;
  // Must come before SetText, which writes into the settings held; otherwise the new words would
  // land in the old object.
  settings = model;
  SetText(model->SearchString);
  RefineRows::SetButtonList(model);
}

void WeponQuestSkillParts::SetText(const std::string& text) {
  // The settings are written before the field, so that if the field reports the change,
  // OnInputText finds equal texts and does not take loading or clearing for a choice by the
  // player.
  settings->SearchString = text;
  freeWord->inputField->SetText(settings->SearchString);
}

void WeponQuestSkillParts::OnInputText() {
  if (settings->SearchString == WeponQuestSkillInputText()) return;
  settings->SearchString = WeponQuestSkillInputText();
  if (!settings->SearchString.empty()) onChosen();
}

// "Slash(III)" becomes "Slash", a full-width space, "(III)" and a plain space. Full-width brackets
// matched this way turn into plain ones. A word that begins with a bracket is kept as it is, since
// it has nothing in front to be parted from.
void WeponQuestSkillParts::ValueTextChange(const std::string& inputFreeWord) {
  // Both patterns are built on first use and kept for the life of the program.
  static const Regex& opening = *new Regex(R"(^[\(（])");
  static const Regex& qualified = *new Regex(R"((.*?)[\(（](.*?)[）\)](.*?))");
  std::string words;
  for (const std::string& word : ViewDefine::GetSplitString(inputFreeWord))
    words += (words.empty() ? "" : "　") + (opening.IsMatch(word) ? word : qualified.Replace(word, "$1　($2) $3"));
  SetText(words);
}

// With two effects on, only those two stay enabled, so that one can be turned off to make room for
// another.
void WeponQuestSkillParts::SetButtonAppearance() {
  constexpr int mostEffects = 2;
  const bool hasRoom = buffDebuffWeponTypeList->CountOn() < mostEffects;
  for (const auto& button : buffDebuffWeponTypeList->row->buttons) button->SetEnable(hasRoom || button->IsOn());
}

void WeponAutoSkillParts::OnCreate() {
  RefineRows::OnCreate();
  shortCutButtonList->onChanged.Add([this] { SetEnables(); });
  weponAutoSkillInputField->onValueChanged.Add([this](const std::string& text) {
    if (!text.empty()) onChosen();
    // Also needed when the text is emptied, since that is what frees the shortcuts again.
    SetEnables();
  });
}

void WeponAutoSkillParts::OnSetAllResetButton() {
  weponAutoSkillInputField->SetText("");
  RefineRows::OnSetAllResetButton();
}

// A shortcut outranks typed text. If settings with a shortcut are loaded while the field still has
// text, the field is locked and the shortcuts stay usable.
WeponAutoSkillParts::InputMode WeponAutoSkillParts::Mode() const {
  if (shortCutButtonList->CountOn() > 0) return InputMode::ShortCutButton;
  return weponAutoSkillInputField->GetText().empty() ? InputMode::None : InputMode::InputField;
}

void WeponAutoSkillParts::SetEnables() {
  const InputMode mode = Mode();
  weponAutoSkillInputField->SetInteractable(mode != InputMode::ShortCutButton);
  for (const auto& button : shortCutButtonList->row->buttons) button->SetEnable(mode != InputMode::InputField);
}

}  // namespace Varek::View::CardList
