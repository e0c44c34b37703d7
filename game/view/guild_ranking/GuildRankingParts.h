/*
 * Declares the parts of the guild ranking screen and how they nest. GuildRankingParts is the entry
 * for the screen and holds the menu, the scrolling list, the pager and the notice that replaces
 * the list. Presses on the menu go out to IGuildRankingEventHandler, and new contents come in
 * through calls that carry a GuildRankingModel. The model is not kept here, so it has to be passed
 * again for a change of page or of labels.
 */
#pragma once
#include "engine/ui/control/ScrollView.h"
#include "game/event_handler/guild/GuildListEvents.h"
#include "game/view/bbs/BbsLanguageSelectPopupParts.h"
#include "game/view/common/Copies.h"
#include "game/view/common/PictureLoad.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/common/scroll/CommonPagerParts.h"
#include "game/view/guild/GuildRankType.h"
#include "game/view/guild_ranking/GvgEventGuildRankingListView.h"

// The guilds' ranking of a day, a week or a month.
namespace Varek::View::GuildRanking {

using EventHandler::Guild::IGuildRankingEventHandler;
using ModeType = GuildRankingModel::ModeType;

// The handler's method is part of the base type, so these buttons need no body of their own.
class ShowGuildRankSortingPopupButton
    : public ClickButton<&IGuildRankingEventHandler::OnClickShowGuildRankSortingPopupButton> {};
class ShowGuildPeriodSortingPopupButton
    : public ClickButton<&IGuildRankingEventHandler::OnClickShowGuildPeriodSortingPopupButton> {};

class GuildRankingFlagSelectButton : public ClickButton<&IGuildRankingEventHandler::OnClickFlagSelectButton> {};

// What is ranked.
class GuildRankingMenuParts : public Component {
 public:
  // Here isOwnGuild says whether the player has a guild at all, not whether a shown guild is the
  // player's.
  void OnSetGuildRankingMenuViewType(ModeType modeType, bool isOwnGuild);
  void SetGuildRankImageViewType(int rank) { guildRankParts->SetGuildRankView(rank); }  // of the own guild
  void SetFilterButtonText(const std::string& rankText, const std::string& periodText);
  // Hands the state on to the toggle; nothing here remembers which flag was chosen.
  void SetFlagOn(bool isOn) { flagSelectButtonToggle->SetIsRefineButtonToggle(isOn); }

 private:
  void OnCreate() override;

  WIRED(ChoiceRow, guildRankingMenuButtons);  // the best guilds, or those around the player's own
  WIRED(ShowGuildRankSortingPopupButton, rankingButton);
  WIRED(Guild::GuildRankType, guildRankParts);
  WIRED(Image, rankingHeadingIconImage);
  WIRED(ShowGuildPeriodSortingPopupButton, periodButton);
  WIRED(Image, periodHeadingIconImage);
  WIRED(GuildRankingFlagSelectButton, flagSelectButton);
  WIRED(BbsLanguageRefineParts, flagSelectButtonToggle);
};

// A guild and its place.
class GuildRankingList : public Component {
 public:
  // Fills the guild master's picture and the detail button only. A row also needs
  // SetGuildRankingListView for its place, texts, frame and flag.
  void Initialize(const GuildRankingGuildModel& guild);
  // The place counts from 0.
  void SetGuildRankingListView(bool isOwn, int guildrankingNum, const std::string& guildNameValueString,
                               int guildLevelValueNum, int guildMemberNum,
                               const std::string& guildMasterNameValueString, int totalPointValueNum, int countryCode);
  void SetFlag(int flagId);

 private:
  WIRED(Image, selectFrameImage);  // of the own guild
  WIRED(RankingPlaceView, placeView);
  WIRED(JobParts, jobParts);
  WIRED(Image, CountryFlag);
  WIRED(Text, guildNameValueText);
  WIRED(Text, guildLevelValueText);
  WIRED(Text, guildMemberNumValueText);
  WIRED(Text, guildMasterNameValueText);
  WIRED(Text, totalPointValueText);
  WIRED(GuildInformationButton, guildDetailButton);
  PictureLoad flagLoad;
};

class GuildRankingListScrollView : public ScrollView {
 public:
  using Rows = GuildRankingModel::Places;

  // The same value that Initialize takes as anchoredPosition, so a list can be rebuilt where the
  // player left it.
  float AnchoredPosition() const { return Content()->GetTransform().AnchoredPosition().y; }
  void Initialize(const Rows& rows, float anchoredPosition);
  // Leaves a pending positioning alone; Initialize stops that itself.
  void Clear() { DestroyCopies(guildRankingList); }
  // From 0, by the number of each row. Guilds with equal points share a place, but for the first one's.
  static std::vector<int> PlacesOf(const Rows& rows);

 private:
  void AddListItem(const GuildRankingGuildModel& guild, int ranking);
  Routine SetPos(float anchoredPosition);

  // Copied once for each guild on the page, with the scroll view's content as parent.
  WIRED_TEMPLATE(GuildRankingList, guildRankingListPrefab);
  // Holds nothing but the copies made by AddListItem, since Clear destroys whatever is in it.
  std::vector<Ref<GuildRankingList>> guildRankingList;
  // The latest SetPos, kept so that the next Initialize can stop it.
  TaskHandle positioning;
};

class GuildRankingParts : public Component {
 public:
  // Read this and CurrentPage before a rebuild, and give both to UpdateListView to keep the
  // player's place.
  float AnchoredPosition() const { return guildRankingListScrollView->AnchoredPosition(); }
  int CurrentPage() const { return pagerParts->CurrentPage(); }

  // Sets only what is visible and the own guild's rank. Rows and filter labels stay as they were
  // until UpdateListView and SetFilterButtonText are called.
  void Initialize(const GuildRankingModel& model);
  void SetFilterButtonText(const GuildRankingModel& model);
  void SetFlagOn(bool isOn) { guildRankingMenuParts->SetFlagOn(isOn); }
  void UpdateListView(const GuildRankingModel& model, float anchoredPosition, int currentPage);
  void PrevPage(const GuildRankingModel& model);
  void NextPage(const GuildRankingModel& model);

 private:
  // This ranking doesn't depend on having a guild, so the list is shown in any case.
  void InitializeWhenAllRanking() { SetguildRankingListView(true); }
  void InitializeWhenSelfRanking(const GuildRankingModel& model);
  void SetguildRankingListView(bool isMatched);

  WIRED(GuildRankingMenuParts, guildRankingMenuParts);
  WIRED(GuildRankingListScrollView, guildRankingListScrollView);
  // Shown instead of the list when the player has no guild in the own guild's ranking.
  WIRED(Text, guildNoMatched);
  WIRED(TransitionSceneButton, joinButton);  // to where guilds are found
  WIRED(CommonPagerParts, pagerParts);
};

}  // namespace Varek::View::GuildRanking

namespace Varek {
using View::GuildRanking::GuildRankingParts;
}
