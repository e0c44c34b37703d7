/*
 * Keeps a row of tabs and a list of page parts in step by index: a tap on tab 1 lights that tab,
 * shows part 1 and hides the other parts.
 */
#include "game/view/guild/GuildMenuParts.h"

#include <algorithm>

namespace Varek::View::Guild {

void GuildMenuParts::OnCreate() {
  ChoiceRow::OnCreate();
  std::vector<int> types;
  for (size_t i = 0; i < buttons.size(); i++) types.push_back(static_cast<int>(i));
  SetValues(types);
  onTap.Add({this, &GuildMenuParts::SwitchMenuTab});
}

void GuildMenuParts::SwitchMenuTab(int menuType) {
  ShowOnly(menuType);
  for (int type = 0; const auto& part : parts) part->SetActive(type++ == menuType);
}

// With no tab lit this gives 0, the same as for the first tab.
int GuildMenuParts::MenuType() const {
  const auto types = Values();
  const auto open = std::ranges::find_if(types, [this](int type) { return IsOn(type); });
  return open == types.end() ? 0 : *open;
}

// Takes another 68 off the heights at every call, so it isn't to be repeated for the same layout.
void GuildMenuParts::ResizeJoinRequestListScroll() {
  constexpr float tabsHeight = 68;
  for (const auto& part : parts) {
    Transform& place = part->GetTransform();
    place.SetSizeDelta(place.SizeDelta() - Vector2{0, tabsHeight});
    place.SetAnchoredPosition(place.AnchoredPosition() - Vector2{0, tabsHeight * (1 - place.Pivot().y)});
  }
}

}  // namespace Varek::View::Guild
