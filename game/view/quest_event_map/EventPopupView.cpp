/*
 * Shows a guild event in a popup with a summary and three tabs: personal rewards, guild rewards
 * and ranking. SetData copies the event data, fills the summary and opens the first tab. ShowTab
 * switches pages and builds the rows of a page on its first visit, from the copied data. Each page
 * then serves as the source of its list, giving it the height and the cell for each row.
 */
#include "game/view/quest_event_map/EventPopupView.h"

#include "engine/core/scene/SceneManager.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/TextKey.h"
#include "game/model/guild/GuildModel.h"
#include "game/util/PlayerText.h"

namespace Varek::View::QuestEventMap {

PREFAB("Prefab/Varek/CommonPopup/EventDescPopup", EventPopupView);

namespace {

using Row = EventTabContents::Row;

// Equals the number of rank pictures in EventRankingItemParts, so each of these rows can have its
// own.
constexpr int topRanks = 3;
constexpr TextKey isOverText{22122}, remainTimeText{22856}, personalText{19881}, personalNote{50637},
    joinGuildNote{50640}, guildRewardClosingNote{50638}, notRankedText{50639}, ownRankText{19222}, noDataText{19730};

// By what is collected.
struct ItemTexts {
  TextKey summary, pointTitle, countTitle, guildRewardNote;
};
// Indexed by the value of PointItemTextType, so the order here must follow that enum. Value 1 with
// countTitle gives the text 51664.
constexpr ItemTexts itemTexts[] = {
    {{50628}, {50626}, {50627}, {50636}}, {{51665}, {51663}, {51664}, {51666}}, {{51670}, {51668}, {51669}, {51671}}};

const ItemTexts* TextsOf(PointItemTextType type) {
  // As an unsigned number a negative value becomes huge, so the single comparison below rejects
  // both ends.
  const auto index = static_cast<size_t>(type);
  return index < std::size(itemTexts) ? &itemTexts[index] : nullptr;
}
// The caller names the column by member pointer. An unknown type gives an empty text.
std::string TextOf(PointItemTextType type, TextKey ItemTexts::* text) {
  const auto* texts = TextsOf(type);
  return texts ? (texts->*text)() : "";
}

}  // namespace

void EventSummaryManager::Initialize(const EventPopupData& data) {
  // Without a banner from the data, the image keeps the sprite it has.
  if (data.assetBannerSprite) m_BannerImage->SetSprite(data.assetBannerSprite);
  const std::string remainTime = data.lastTime == 1 ? isOverText() : data.eventRemainTime;
  // An empty time blanks the whole line, label included.
  m_EventAvaliableDateText->SetText(remainTime.empty() ? "" : remainTimeText() + " " + remainTime);
  if (const auto guild = GuildModelRepository::GetOwn(); guild && guild->IsAffiliation())
    m_EventNameText->SetText(WithoutEffect(guild->GuildDataModel().GuildName()));
  m_EventSubjectCountText->SetText(ToStringExtand::ToStringWithComma(data.eventData.guildTotalPoint));
  m_PlayButton->Init(fmt::format("/web/announce/body/?announceMstId={}&isHideBackButton=1", data.announceMstId));
  // The button needs an announcement to open, so it shows only for a positive id.
  m_PlayButton->GetObject().SetActive(data.announceMstId > 0);
  // For an unknown type the two texts below keep what they had.
  if (!TextsOf(data.pointItemTextType)) return;
  m_EventSummaryText->SetText(TextOf(data.pointItemTextType, &ItemTexts::summary));
  m_EventSubjectTitleText->SetText(TextOf(data.pointItemTextType, &ItemTexts::pointTitle));
}

// --- Pages

void EventTabContents::Show(std::vector<Row> value, const std::string& alert) {
  rows = std::move(value);
  m_NoDataAlertText->SetText(alert);
  m_NoDataAlertText->GetObject().SetActive(!alert.empty());
  // Comes after the rows are stored, because the list asks this object for their count, sizes and
  // cells.
  m_ScrollView->SetSource(this);
}

// Rewards and members are as tall as their templates; a note's height depends on which of its
// parts have words.
float EventTabContents::CellSize(ListView&, int index) {
  const auto heightOf = [](const auto& original) { return original->GetObject().GetTransform().Size().y; };
  if (std::holds_alternative<EventReward>(rows[index])) return heightOf(m_EventItemPrefab);
  if (std::holds_alternative<EventMember>(rows[index])) return heightOf(m_EventRankingItemPrefab);
  const auto& note = std::get<EventNote>(rows[index]);
  // The title's value shares the title's line and isn't counted. With heights of 40 and 80, a
  // title and a subtitle make 80, and a description with the guild button makes 2 * 40 + 80 = 160.
  const int lines = !note.title.empty() + !note.subTitle.empty() + 2 * !note.description.empty();
  return lineHeight * static_cast<float>(lines) + (note.hasGuildButton ? buttonHeight.Get() : 0);
}

Ref<SceneObject> EventTabContents::CellAt(ListView& list, int index) {
  // Works for each kind of row: the template given decides the type of the cell, and its Show must
  // accept the matching row.
  const auto show = [&](const auto& original, const auto& row) -> Ref<SceneObject> {
    const auto cell = list.TakeCell(original);
    cell->Show(row);
    return &cell->GetObject();
  };
  if (const auto* reward = std::get_if<EventReward>(&rows[index])) return show(m_EventItemPrefab, *reward);
  if (const auto* member = std::get_if<EventMember>(&rows[index])) return show(m_EventRankingItemPrefab, *member);
  return show(eventNoteParts, std::get<EventNote>(rows[index]));
}

// --- The popup

bool EventPopupView::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitData>();
  // Data of another type is refused before anything has changed.
  if (!initial) return false;
  shown = *initial;
  const auto guild = GuildModelRepository::GetOwn();
  // Must be set before the first ShowTab, since the rows for guild and ranking depend on it.
  isMember = guild && guild->IsAffiliation();
  m_SummaryManager->Initialize(shown);
  // An action in the data is given to both the button and the back key, so that either way of
  // closing runs it. Without one, both keep their usual behaviour.
  if (shown.action) {
    m_Button->SetAction(shown.action);
    androidBackKeyAction = [this] { CurrentScreen::HidePopup(this, shown.action); };
  }
  m_TabButtonArray->onTap.Add({this, &EventPopupView::ShowTab});
  // Opens the first page without a tap; the other two are built only when they are chosen.
  ShowTab(static_cast<int>(Tab::Personal));
  return true;
}

void EventPopupView::ShowTab(int tab) {
  m_TabButtonArray->ShowOnly(tab);
  for (int i = 0; i < std::ssize(m_TabButtonContentArray); i++) {
    auto& page = m_TabButtonContentArray[static_cast<size_t>(i)]->GetObject();
    if (page.IsActiveSelf() != (i == tab)) Log::Debug("OnValueChangedTabButton : {}, {}", i, i == tab);
    page.SetActive(i == tab);
  }
  // Marks the page as built and tells whether it already was. Later visits only show it again, so
  // its rows stay as they were on the first one.
  if (std::exchange(isInit.at(tab), true)) return;
  auto& page = *m_TabButtonContentArray.at(tab);
  switch (Tab(tab)) {
    case Tab::Personal: return page.Show(PersonalRows(), shown.eventData.userRewardList.empty() ? noDataText() : "");
    case Tab::Guild: return page.Show(GuildRows(), shown.eventData.guildRewardList.empty() ? noDataText() : "");
    // Here the alert depends on membership alone, matching the early return in RankingRows.
    case Tab::Ranking: return page.Show(RankingRows(), isMember ? "" : notRankedText());
  }
}

void EventPopupView::AddRewards(std::vector<Row>& rows, const std::vector<GuildEventRewardDataRecord>& rewards) const {
  // Every reward row gets the same title, so it is looked up once.
  const std::string title = TextOf(shown.pointItemTextType, &ItemTexts::countTitle);
  for (const auto& reward : rewards) rows.push_back(EventReward{reward, title});
}

std::vector<Row> EventPopupView::PersonalRows() const {
  // No heading either: the page then shows only the alert that ShowTab passes.
  if (shown.eventData.userRewardList.empty()) return {};
  const std::string title = TextOf(shown.pointItemTextType, &ItemTexts::pointTitle);
  std::vector<Row> rows{EventNote{.title = fmt::format("{} ({})", title, personalText()),
                                  .titleValue = shown.eventData.userTotalPoint,
                                  .subTitle = personalNote()}};
  AddRewards(rows, shown.eventData.userRewardList);
  return rows;
}

std::vector<Row> EventPopupView::GuildRows() const {
  if (shown.eventData.guildRewardList.empty()) return {};
  std::vector<Row> rows;
  // Members read how the rewards work; others are asked to join and get the guild button. Both see
  // the same rewards below.
  if (isMember)
    rows.push_back(EventNote{.description = TextOf(shown.pointItemTextType, &ItemTexts::guildRewardNote)});
  else
    rows.push_back(EventNote{.description = joinGuildNote(), .hasGuildButton = true});
  AddRewards(rows, shown.eventData.guildRewardList);
  if (shown.enableGuildRewardText) rows.push_back(EventNote{.description = guildRewardClosingNote()});
  return rows;
}

// The best, and then the player.
std::vector<Row> EventPopupView::RankingRows() const {
  if (!isMember) return {};
  const std::string title = TextOf(shown.pointItemTextType, &ItemTexts::countTitle);
  std::vector<Row> rows;
  // The rank is asked from the event data rather than counted from the row, so the player's own
  // row shows the right one even below the top three.
  const auto add = [&](const GuildEventUserDataRecord& user, const std::string& heading) {
    rows.push_back(EventMember{user, shown.eventData.GetGuildEventUserRanking(user), title, heading});
  };
  for (const auto& user : shown.eventData.GuildEventUserDatalList())
    if (rows.size() < topRanks) add(user, "");
  const auto& members = shown.eventData.guildUserDataList;
  // Searches the whole member list, so a player among the best appears twice: once in the ranking
  // and again here under the heading. If no entry is marked as the player's, this row is left out.
  const auto own = std::ranges::find(members, true, &GuildEventUserDataRecord::isMine);
  if (own != members.end()) add(*own, ownRankText());
  return rows;
}

}  // namespace Varek::View::QuestEventMap
