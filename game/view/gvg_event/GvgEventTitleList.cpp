/*
 * Shows title rewards as rows of a scrolling list. Rows are reused between calls: their number
 * grows to the longest list so far, and those left over are hidden.
 */
#include "game/view/gvg_event/GvgEventTitleList.h"

#include "game/model/common/ObjectModel.h"
#include "game/model/guild/GuildMstModels.h"
#include "game/model/user/UserTitleModel.h"
#include "game/view/common/Copies.h"

namespace Varek::View::GvgEvent {

bool GvgEventTitleList::SetView(const GvgEventReward& title) {
  const auto show = [this](const auto& master) {
    titleName->SetText(master.name);
    titleDetail->SetText(master.detail);
  };
  if (ObjectModel::IsGuildTitleObject(title.objectType))
    show(GuildTitleMstModelRepository::GetByGuildTitleMstId(title.objectId).OrBlank());
  else
    show(Model::User::UserTitleMstModelRepository::GetByUserTitleMstId(title.objectId).OrBlank());
  // An unknown id yields a blank master, which shows here as an empty name.
  if (titleName->GetText().empty()) return false;
  objectPartView->SetData(title.objectType, title.objectId, 0);
  objectPartView->Instantiate(ObjectPartView::ObjectImageSize::M);
  return true;
}

void GvgEventTitleScrollView::SetScrollView(const std::vector<GvgEventReward>& titles) {
  while (rows.size() < titles.size()) rows.push_back(AddCopy(listParts, Content().Get()));
  // The order of the tests matters, as the first one guards titles[i]. With 5 rows and 3 titles,
  // the last two rows are hidden.
  for (size_t i = 0; i < rows.size(); i++)
    rows[i]->GetObject().SetActive(i < titles.size() && titles[i].IsTitle() && rows[i]->SetView(titles[i]));
  ResetPosition();
}

}  // namespace Varek::View::GvgEvent
