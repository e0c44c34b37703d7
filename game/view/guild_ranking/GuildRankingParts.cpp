/*
 * Shows one page of the guild ranking with its menu and pager. GuildRankingParts::Initialize
 * decides what is visible from the mode and from whether the player has a guild. UpdateListView,
 * PrevPage and NextPage then ask the pager for the rows of a page and hand them to the scroll
 * view, which destroys the old rows and copies new ones from a template. Flags arrive later than
 * the rest of a row, and the scroll position is set two frames after the rows are made.
 */
#include "game/view/guild_ranking/GuildRankingParts.h"

#include "game/asset_bundle/flag/FlagAssetLoader.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/TextKey.h"
#include "game/util/PlayerText.h"

namespace Varek::View::GuildRanking {

static constexpr int perPage = GuildDefine::maxRankingListItemPerPage;

static std::string Grouped(int number) { return ToStringExtand::ToStringWithComma(number); }

// --- What is ranked

void GuildRankingMenuParts::OnCreate() {
  // The button's number is cast to ModeType, so the buttons have to be numbered like the enum. The
  // tap changes nothing here: the screen is told and has to call back with the new mode.
  guildRankingMenuButtons->onTap.Add([](int mode) {
    CurrentScreen::Send<IGuildRankingEventHandler>(
        [&](auto& screen) { screen.OnClickGuildRankingSwitchVIewButton(static_cast<ModeType>(mode)); });
  });
}

// With AllRanking both filters and their headings are shown. In the other mode a player with a
// guild sees the guild's own rank in place of the rank filter, and one without a guild sees
// neither filters nor headings.
void GuildRankingMenuParts::OnSetGuildRankingMenuViewType(ModeType modeType, bool isOwnGuild) {
  const bool isAll = modeType == ModeType::AllRanking;
  guildRankingMenuButtons->ShowOnly(static_cast<int>(modeType));
  rankingButton->GetObject().SetActive(isAll);
  guildRankParts->GetObject().SetActive(!isAll && isOwnGuild);
  for (Component* const part : std::initializer_list<Component*>{rankingHeadingIconImage.Get(),
                                                                 periodHeadingIconImage.Get(), periodButton.Get()})
    part->GetObject().SetActive(isAll || isOwnGuild);
}

void GuildRankingMenuParts::SetFilterButtonText(const std::string& rankText, const std::string& periodText) {
  rankingButton->SetLabel(rankText);
  periodButton->SetLabel(periodText);
}

// --- A row

void GuildRankingList::Initialize(const GuildRankingGuildModel& guild) {
  jobParts->Initialize(guild.MasterCharacterModel(), false);
  jobParts->SetGuildMasterView();
  // A dissolved guild can't be opened, so its row has no detail button.
  guildDetailButton->GetObject().SetActive(!guild.IsDissolution());
  guildDetailButton->SetData(guild.guildDataId);
}

void GuildRankingList::SetGuildRankingListView(bool isOwn, int guildrankingNum, const std::string& guildNameValueString,
                                               int guildLevelValueNum, int guildMemberNum,
                                               const std::string& guildMasterNameValueString, int totalPointValueNum,
                                               int countryCode) {
  constexpr TextKey level{50578}, members{52159};
  selectFrameImage->GetObject().SetActive(isOwn);
  // Places count from 0 here and from 1 in the place view: 0 is shown as 1, and -1 becomes 0,
  // which is shown as a dash.
  placeView->Show(guildrankingNum + 1);
  guildNameValueText->SetText(WithoutEffect(guildNameValueString));
  guildLevelValueText->SetText(level(Grouped(guildLevelValueNum)));
  guildMemberNumValueText->SetText(members(Grouped(guildMemberNum)));
  guildMasterNameValueText->SetText(WithoutEffect(guildMasterNameValueString));
  totalPointValueText->SetText(Grouped(totalPointValueNum));
  SetFlag(countryCode);
}

void GuildRankingList::SetFlag(int flagId) {
  // Hidden until the picture is there, so that no empty or earlier flag is seen meanwhile. It
  // stays hidden if the load brings null.
  CountryFlag->GetObject().SetActive(false);
  flagLoad.Start(this, FlagAssetLoader::LoadFlagData(flagId), [this](const SpritePtr& flag) {
    if (flag) CountryFlag->SetSprite(flag);
    CountryFlag->GetObject().SetActive(flag != nullptr);
  });
}

// --- The list

std::vector<int> GuildRankingListScrollView::PlacesOf(const Rows& rows) {
  std::vector<int> places;
  const GuildRankingGuildModel* previous = nullptr;
  for (const auto& guild : rows) {
    // Rankings 11, 12, 13 with 500, 500, 300 points give 10, 10, 12. A tie with place 0 is not
    // shared: rankings 1, 2, 3 with equal points give 0, 1, 1. The test of previous has to come
    // first, as places.back() needs at least one place.
    const bool isTied = previous && guild && places.back() != 0 && previous->guildPoint == guild->guildPoint;
    // Empty entries get no place, so the result can be shorter than the rows. Initialize matches
    // this by moving on to the next place only when it meets a guild.
    if (guild) places.push_back(isTied ? places.back() : guild->ranking - 1);
    if (guild) previous = &*guild;
  }
  return places;
}

void GuildRankingListScrollView::Initialize(const Rows& rows, float anchoredPosition) {
  Clear();
  const auto places = PlacesOf(rows);
  for (auto place = places.begin(); const auto& guild : rows)
    if (guild) AddListItem(*guild, *place++);
  // A positioning still waiting for its frames would otherwise move the new rows to the place
  // meant for the old ones.
  positioning.Stop();
  positioning = StartTask(SetPos(anchoredPosition));
}

void GuildRankingListScrollView::AddListItem(const GuildRankingGuildModel& guild, int ranking) {
  const auto row = guildRankingList.emplace_back(AddCopy(guildRankingListPrefab, Content().Get()));
  row->Initialize(guild);
  row->SetGuildRankingListView(guild.IsOwnGuild(), ranking, guild.guildName, guild.guildLevel, guild.memberNum,
                               guild.guildMasterName, guild.guildPoint, guild.guildCountryCode);
}

// The rows get their places first.
Routine GuildRankingListScrollView::SetPos(float anchoredPosition) {
  co_await NextFrame();
  co_await NextFrame();
  // A swing left over from scrolling would carry the content away from the position set next.
  StopMovement();
  Content()->GetTransform().SetAnchoredPosition({0, anchoredPosition});
}

// --- The whole

void GuildRankingParts::Initialize(const GuildRankingModel& model) {
  const bool hasGuild = model.ownGuildDataModel.Exists();
  guildRankingMenuParts->OnSetGuildRankingMenuViewType(model.mode, hasGuild);
  // Offered only to a player without a guild who looks at the own guild's ranking, and only once
  // guilds are released for that player.
  joinButton->GetObject().SetActive(model.mode == ModeType::SelfRanking && !hasGuild &&
                                    model.miniTutorialModel.HasGuildReleased());
  if (model.mode == ModeType::AllRanking)
    InitializeWhenAllRanking();
  else
    InitializeWhenSelfRanking(model);
}

void GuildRankingParts::InitializeWhenSelfRanking(const GuildRankingModel& model) {
  SetguildRankingListView(model.ownGuildDataModel.Exists());
  guildRankingMenuParts->SetGuildRankImageViewType(model.ownGuildDataModel.lastRank);
}

void GuildRankingParts::SetguildRankingListView(bool isMatched) {
  guildNoMatched->GetObject().SetActive(!isMatched);
  guildRankingListScrollView->GetObject().SetActive(isMatched);
}

void GuildRankingParts::SetFilterButtonText(const GuildRankingModel& model) {
  guildRankingMenuParts->SetFilterButtonText(model.RankText(), model.PeriodText());
}

void GuildRankingParts::UpdateListView(const GuildRankingModel& model, float anchoredPosition, int currentPage) {
  // The page size is given to the pager here alone, so this has to run before PrevPage or
  // NextPage. Those two start at position 0, while this one takes the position from the caller.
  guildRankingListScrollView->Initialize(pagerParts->InitPager(perPage, model.guildRankingGuildModelList, currentPage),
                                         anchoredPosition);
}

void GuildRankingParts::PrevPage(const GuildRankingModel& model) {
  guildRankingListScrollView->Initialize(pagerParts->OnSetCommonPagerPrevArrowButton(model.guildRankingGuildModelList),
                                         0);
}

void GuildRankingParts::NextPage(const GuildRankingModel& model) {
  guildRankingListScrollView->Initialize(pagerParts->OnSetCommonPagerNextArrowButton(model.guildRankingGuildModelList),
                                         0);
}

}  // namespace Varek::View::GuildRanking
