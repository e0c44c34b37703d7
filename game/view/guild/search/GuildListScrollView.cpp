/*
 * Fills the guild list and turns its pages. UpdateGuildListView keeps the whole result in
 * guildModelList, lets pagerParts cut one page out of it and hands that page to
 * guildSearchViewList, which builds a card for each guild. PrevPage and NextPage cut from the same
 * stored result, so they page through whatever the last update brought. The scroll position
 * follows in a task of its own, and a newer update stops the task of the one before.
 */
#include "game/view/guild/search/GuildListScrollView.h"

#include "engine/data/Text.h"
#include "game/config/ConfigModels.h"
#include "game/config/guild/GuildDefine.h"
#include "game/global/language/TextKey.h"

namespace Varek::View::Guild {

void GuildNameSearchButton::Initialize(const Ref<GuildNameInputField>& field) {
  guildNameInputField = field;
  // The limit is set on the field itself and is that of a guild's own name.
  field->SetCharacterLimit(GuildModel::GuildConfigModel().maxGuildNameLength);
}

void GuildPlayerIdSearchButton::Execute(IGuildJoinInformationEventHandler& controller) {
  // The test is whether a number was read, not what it is: "abc" sends nothing, while "0" is still
  // sent.
  if (const auto playerId = ParseInt(playerIdSearchInputField->GetText()))
    controller.OnClickUserSearchByPlayerIdButton(*playerId);
}

void GuildSearchViewList::OnSetGuildSearchViewList(const GuildModels& guildModelList,
                                                   bool isOwnGuildHaveMasterAuthority) {
  // The cards of the page before go first, as AddListItem only appends.
  ClearListView();
  for (const auto& guild : guildModelList) AddListItem(guild, isOwnGuildHaveMasterAuthority);
}

void GuildSearchViewList::AddListItem(const Ptr<GuildModel>& guild, bool isOwnGuildHaveMasterAuthority) {
  // The card is kept in guildSearchList so that ClearListView can destroy it later.
  guildSearchList.push_back(AddCopy(notAffiliationGuildInformationPrefab, Content().Get()));
  guildSearchList.back()->Initialize(guild, isOwnGuildHaveMasterAuthority);
}

// --- The whole list

float GuildListScrollView::AnchoredPosition() const {
  return guildSearchViewList->Content()->GetTransform().AnchoredPosition().y;
}

void GuildListScrollView::SetGuildSearchResultHeadingText(ViewType viewType) {
  // Indexed by the number of the ViewType, so the order must be that of the enum: Applying is 2
  // and takes 20633. A new view type needs its entry here too.
  constexpr TextKey headings[] = {{20632}, {21202}, {20633}, {21203}};
  guildSearchResultHeadingText->SetText(headings[static_cast<int>(viewType)]());
}

void GuildListScrollView::SetJoinRequestView() {
  SetGuildSearchResultHeadingText(ViewType::Applying);
  // The button for the list that is now on show hides, and the one for the other list appears.
  joinRequestListViewButton->GetObject().SetActive(false);
  recommendedListViewButton->GetObject().SetActive(true);
}

void GuildListScrollView::SetRecommendView() {
  SetGuildSearchResultHeadingText(ViewType::Recommend);
  joinRequestListViewButton->GetObject().SetActive(true);
  recommendedListViewButton->GetObject().SetActive(false);
}

void GuildListScrollView::UpdateGuildListView(const GuildModels& guilds, bool isOwnGuildHaveMasterAuthority,
                                              float anchoredPosition, int currentPage, const std::string& guildName) {
  constexpr int perPage = GuildDefine::maxGuildListItemPerPage;
  guildModelList = guilds;
  OnSetGuildSearchNoMatchedView(!guilds.empty());
  // Rounds up: with ten a page, 23 guilds give (23 + 9) / 10 = 3 pages. An empty result gives 0,
  // which is raised to 1, since std::clamp needs a lower bound that isn't above the upper one.
  const int lastPage = std::max(1, static_cast<int>(guilds.size() + perPage - 1) / perPage);
  guildSearchViewList->OnSetGuildSearchViewList(
      pagerParts->InitPager(perPage, guilds, std::clamp(currentPage, 1, lastPage)), isOwnGuildHaveMasterAuthority);
  guildNameSearchInputField->SetText(guildName);
  // Otherwise a position asked for earlier could still be set after this one.
  positioning.Stop();
  positioning = StartTask(SetPosition(anchoredPosition));
}

// The cards get their places first.
Routine GuildListScrollView::SetPosition(float anchoredPosition) {
  co_await NextFrame();
  co_await NextFrame();
  // Movement left over from the player's last swipe would carry the list away from the place it is
  // given next.
  guildSearchViewList->StopMovement();
  guildSearchViewList->Content()->GetTransform().SetAnchoredPosition({0, anchoredPosition});
}

void GuildListScrollView::PrevPage(bool isOwnGuildHaveMasterAuthority) {
  // The pager turns the page and returns its guilds. The cards are built anew, which is why the
  // authority has to be passed again.
  guildSearchViewList->OnSetGuildSearchViewList(pagerParts->OnSetCommonPagerPrevArrowButton(guildModelList),
                                                isOwnGuildHaveMasterAuthority);
}

void GuildListScrollView::NextPage(bool isOwnGuildHaveMasterAuthority) {
  guildSearchViewList->OnSetGuildSearchViewList(pagerParts->OnSetCommonPagerNextArrowButton(guildModelList),
                                                isOwnGuildHaveMasterAuthority);
}

void GuildListScrollView::OnSetGuildSearchNoMatchedView(bool isMatched) {
  guildSearchNoMatched->GetObject().SetActive(!isMatched);
  guildSearchViewList->GetObject().SetActive(isMatched);
}

}  // namespace Varek::View::Guild
