/*
 * Keeps a grid of toggle buttons in step with switches inside a settings object that the popup
 * shares with it. SetButtonList builds the options on first use and shows their state, while a
 * click flips the switch in the settings and lets the button follow. The switch is looked up anew
 * through switchIn, so the same buttons serve whatever settings come next.
 */
#include "game/view/character/CharacterRefineParts.h"

#include "game/model/character/CharacterModelRepository.h"
#include "game/view/common/Copies.h"

namespace Varek::View::Character {

void CharacterRefineParts::AddOption(Option option) {
  // The handler holds its own copy of the option, which the move into the list below doesn't
  // touch.
  option.button->onClick.Add([this, option] {
    if (bool* isOn = settings ? option.switchIn(*settings) : nullptr) option.button->SetOn(*isOn = !*isOn);
  });
  options.push_back(std::move(option));
}

void CharacterRefineParts::SetButtonList(const Ptr<Settings>& given) {
  // Null keeps the settings in use and means a reset: the loop then turns the switches off in that
  // same object.
  if (given) settings = given;
  if (!settings) return;
  if (options.empty()) Setup();
  for (const auto& [button, switchIn] : options) {
    bool* isOn = switchIn(*settings);
    if (isOn && !given) *isOn = false;
    button->GetObject().SetActive(isOn);
    button->SetOn(isOn && *isOn);
  }
}

void CharacterUniqueIdRefineParts::Setup() {
  // Setup is public and may run again, so the earlier buttons go first, or they would stand twice.
  for (const auto& option : std::exchange(options, {})) option.button->GetObject().DestroyNow();
  for (const auto& job : CharacterModelRepository::GetListByCharacterUniqueId(true)) {
    const int id = job->CharacterUniqueId();
    AddOption(AddButton(fmt::format("character{}", id), job->CharacterUniqueName()),
              &Settings::isCharacterUniqueIdTypeDic, id);
  }
  for (const auto& job : CharacterModelRepository::GetCollaborationUniqueList()) {
    const int id = job->CollaborationId();
    AddOption(AddButton(fmt::format("collaboration{}", id), job->CollaborationName()),
              &Settings::isCollaborationIdTypeDic, id);
  }
}

Ref<ChoiceButton> CharacterUniqueIdRefineParts::AddButton(const std::string& name, const std::string& label) {
  const auto button = AddCopy<ChoiceButton>(characterUniqueIdButton);
  button->GetObject().SetName(name);
  button->labelText->SetText(label);
  return button;
}

}  // namespace Varek::View::Character
