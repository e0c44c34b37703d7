/*
 * Joins the list of found guilds with the buttons that ask for one. The buttons only turn a click
 * into a call on their event handler, with the text of their field where they have one, and don't
 * touch the list. GuildListScrollView holds the heading, the name field, the pager and the
 * GuildSearchViewList, which owns the cards of the page on show. The result comes in through
 * UpdateGuildListView, while the heading is set by separate calls, so whoever brings a new kind of
 * result must make both.
 */
#pragma once
#include "engine/ui/control/ScrollView.h"
#include "game/model/guild/GuildSearchModels.h"
#include "game/view/common/Copies.h"
#include "game/view/common/scroll/CommonPagerParts.h"
#include "game/view/guild/NotAffiliationGuildInformation.h"
#include "game/view/guild/configuration/GuildInputFields.h"

// The guilds that a player may choose from, and what starts a search.
namespace Varek::View::Guild {

using Model::Guild::GuildModels;

// Has no state: a click sends the same 0 and 1 whatever the list showed before.
class GuildRecommendedListViewButton : public BaseButton<IGuildSearchEventHandler> {
  void Execute(IGuildSearchEventHandler& controller) override { controller.OnClickShowRecommendListButton(0, 1); }
};

// The handler's method is the template argument, so no Execute is needed here.
class ShowGuildConditionsSearchPopupButton
    : public ClickButton<&IGuildSearchEventHandler::OnClickShowConditionPopupButton> {};

// Searches for what stands in its field.
class GuildNameSearchButton : public BaseButton<IGuildSearchEventHandler> {
 public:
  // Must come before the first click, because Execute reads the field without a check.
  void Initialize(const Ref<GuildNameInputField>& field);

 private:
  void Execute(IGuildSearchEventHandler& controller) override {
    // The text is read at the click, so it is what the field holds at that moment.
    controller.OnClickSearchByGuildNameButton(guildNameInputField->GetText(), 0, 1);
  }

  Ref<GuildNameInputField> guildNameInputField;
};

// For a guild's leaders, who look for a player. Asks nothing for what is no player's number.
class GuildPlayerIdSearchButton : public BaseButton<IGuildJoinInformationEventHandler> {
 public:
  // Needed before the first click, as Execute takes the text straight from this field.
  void SetInputField(const Ref<InputField>& field) { playerIdSearchInputField = field; }

 private:
  void Execute(IGuildJoinInformationEventHandler& controller) override;

  Ref<InputField> playerIdSearchInputField;
};

// A page's guilds.
class GuildSearchViewList : public ScrollView {
 public:
  // Replaces the cards on show; the list given is one page, already cut by the pager.
  void OnSetGuildSearchViewList(const GuildModels& guildModelList, bool isOwnGuildHaveMasterAuthority);
  void ClearListView() { DestroyCopies(guildSearchList); }

 private:
  void AddListItem(const Ptr<GuildModel>& guild, bool isOwnGuildHaveMasterAuthority);

  WIRED_TEMPLATE(NotAffiliationGuildInformation, notAffiliationGuildInformationPrefab);
  // The cards of the current page only, in the order of its guilds.
  std::vector<Ref<NotAffiliationGuildInformation>> guildSearchList;
};

// Ten guilds a page, under a heading that says how they were found.
class GuildListScrollView : public Component {
 public:
  // The values index the headings in SetGuildSearchResultHeadingText, so their order matters.
  enum class ViewType { NameSearch, ConditionSearch, Applying, Recommend };

  // Together with CurrentPage this is what a caller needs to bring the player back to the same
  // place through UpdateGuildListView.
  float AnchoredPosition() const;
  int CurrentPage() const { return pagerParts->CurrentPage(); }
  // Has the type that GuildNameSearchButton::Initialize takes.
  const Ref<GuildNameInputField> NameField() const { return guildNameSearchInputField.Get(); }

  // Changes the heading alone. The two buttons that switch lists stay as they were, unlike in
  // SetJoinRequestView and SetRecommendView.
  void SetNameSearchResultView() { SetGuildSearchResultHeadingText(ViewType::NameSearch); }
  void SetConditionSearchResultView() { SetGuildSearchResultHeadingText(ViewType::ConditionSearch); }
  void SetJoinRequestView();
  void SetRecommendView();

  // A page that the list lacks is its last one.
  void UpdateGuildListView(const GuildModels& guilds, bool isOwnGuildHaveMasterAuthority, float anchoredPosition,
                           int currentPage, const std::string& guildName);
  void PrevPage(bool isOwnGuildHaveMasterAuthority);
  void NextPage(bool isOwnGuildHaveMasterAuthority);
  // True shows the list and false the message in its place, so the argument is the opposite of
  // what the name suggests.
  void OnSetGuildSearchNoMatchedView(bool isMatched);

 private:
  void SetGuildSearchResultHeadingText(ViewType viewType);
  // Runs over several frames; its handle is kept in positioning so that the next update can stop
  // it.
  Routine SetPosition(float anchoredPosition);

  WIRED(Text, guildSearchResultHeadingText);
  WIRED(GuildNameInputField, guildNameSearchInputField);
  WIRED(GuildJoinRequestListViewButton, joinRequestListViewButton);
  WIRED(GuildRecommendedListViewButton, recommendedListViewButton);
  WIRED(GuildSearchViewList, guildSearchViewList);
  WIRED(Text, guildSearchNoMatched);
  WIRED(CommonPagerParts, pagerParts);

  // The whole result, not just the page on show, since turning a page cuts from it again.
  GuildModels guildModelList;
  TaskHandle positioning;
};

}  // namespace Varek::View::Guild

namespace Varek {
using View::Guild::GuildListScrollView;
using View::Guild::GuildNameSearchButton;
using View::Guild::GuildPlayerIdSearchButton;
}  // namespace Varek
