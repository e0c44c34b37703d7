/*
 * Turns a row of toggles into a choice of activities, with a warning while nothing is ticked.
 * Initialize labels and ticks the toggles, a tap flips one and refreshes the warning, and Chosen
 * reads the ticks back. The toggles themselves hold the choice, so there is no second copy to keep
 * in step.
 */
#include "game/view/guild/GuildActionTypes.h"

#include "game/config/guild/GuildDefine.h"

namespace Varek::View::Guild {

void GuildActionTypes::OnCreate() {
  errorMessageText->SetText(GuildDefine::validateErrorActionTypeArray(GuildDefine::requiredSelectActionTypeCount));
  invitationActionTypeToggleList->onTap.Add([this](int type) {
    const auto button = invitationActionTypeToggleList->ButtonOf(type);
    button->SetOn(!button->IsOn());
    ShowErrorMessage(Chosen().empty());
  });
}

void GuildActionTypes::Initialize(const std::vector<std::string>& labels, const std::vector<int>& chosen) {
  for (const int type : invitationActionTypeToggleList->Values()) {
    const auto button = invitationActionTypeToggleList->ButtonOf(type);
    // A toggle's value is the index of its label: with four labels, value 4 is hidden and
    // unticked, so Chosen leaves it out.
    const bool isKnown = type < std::ssize(labels);
    button->GetObject().SetActive(isKnown);
    button->labelText->SetText(isKnown ? labels[static_cast<size_t>(type)] : "");
    button->SetOn(isKnown && std::ranges::count(chosen, type));
  }
  // An empty choice isn't complained about until the first tap.
  ShowErrorMessage(false);
}

std::vector<int> GuildActionTypes::Chosen() const {
  auto chosen = invitationActionTypeToggleList->Values();
  std::erase_if(chosen, [this](int type) { return !invitationActionTypeToggleList->IsOn(type); });
  return chosen;
}

}  // namespace Varek::View::Guild
