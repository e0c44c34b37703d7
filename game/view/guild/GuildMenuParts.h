#pragma once
#include "game/view/card_list/ChoiceRow.h"

namespace Varek::View::Guild {

// The tabs of a guild's screen, from 0, each with its part of the page.
//
//   joinMenuParts->SetParts({&joinRequestListParts->GetObject(), &invitationInListParts->GetObject()});
//   joinMenuParts->SwitchMenuTab(static_cast<int>(JoinMenuType::JoinRequest));
class GuildMenuParts : public CardList::ChoiceRow {
 public:
  void SetParts(std::vector<Ref<SceneObject>> value) { parts = std::move(value); }
  void SwitchMenuTab(int menuType);
  int MenuType() const;  // of the open one
  // Makes room for the tabs above the parts, where these are laid out without them.
  void ResizeJoinRequestListScroll();
  void InitializeText(int menuType, const std::string& text) {
    buttons[static_cast<size_t>(menuType)]->labelText->SetText(text);
  }

 protected:
  void OnCreate() override;

 private:
  std::vector<Ref<SceneObject>> parts;
};

}  // namespace Varek::View::Guild

namespace Varek {
using View::Guild::GuildMenuParts;
}
