/*
 * Fills one row of a title list: the plate, the name and detail, and in a selectable row the mark
 * and button that fit whether the title is set.
 */
#include "game/view/guild_title/GuildTitleListParts.h"

#include "game/model/common/ObjectModel.h"

namespace Varek::View::GuildTitle {

void GuildTitleHistoryView::SetUI(const GuildTitleMstModel& title, ObjectPartView::ObjectImageSize size) {
  constexpr int titles = static_cast<int>(ObjectType::typeGuildTitle);
  // A row refilled with the same title keeps its plate. The view is checked first because a fresh
  // row has none, whatever its id says.
  const bool isShown =
      objectPartView->GetView<GuildTitleView>() && objectPartView->ObjectId() == title->guildTitleMstId;
  if (!isShown) {  // a new plate takes a moment to load
    objectPartView->SetData(titles, title->guildTitleMstId, 0);
    objectPartView->Instantiate(size);
  }
  guildTitleNameText->SetText(title->name);
  guildTitleDetailValueText->SetText(title->detail);
}

void GuildTitleSelectView::SetUI(const Model::Guild::GuildTitleModel& title) {
  GuildTitleHistoryView::SetUI(title.guildTitleMstModel, ObjectPartView::ObjectImageSize::S);
  guildTitleSelectedIcon->GetObject().SetActive(title.isSet);
  guildTitleResetButton->GetObject().SetActive(title.isSet);
  guildTitleSetButton->GetObject().SetActive(!title.isSet);
  // Both buttons carry the title's own id, even the reset one.
  for (const auto& button : {guildTitleSetButton.Get(), guildTitleResetButton.Get()})
    button->Set(title.guildTitleMstModel->guildTitleMstId);
}

}  // namespace Varek::View::GuildTitle
