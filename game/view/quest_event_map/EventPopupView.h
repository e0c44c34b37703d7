#pragma once
#include <variant>

#include "engine/ui/control/ListView.h"
#include "game/event_handler/quest_out_battle/QuestMenusInitialData.h"
#include "game/view/card_list/ChoiceRow.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/quest_event_map/EventPopupRows.h"

namespace Varek::View::QuestEventMap {

// The event, and what the guild has collected in it.
class EventSummaryManager : public Component {
 public:
  void Initialize(const EventPopupData& data);

 private:
  WIRED(Image, m_BannerImage);
  WIRED(Text, m_EventAvaliableDateText);
  WIRED(Text, m_EventSummaryText);
  WIRED(Text, m_EventNameText);
  WIRED(Text, m_EventSubjectTitleText);
  WIRED(Text, m_EventSubjectCountText);
  WIRED_AS(EventSelectPlayButton, m_PlayButton, "m_howToPlay");
  WIRED(EventSelectGuildButton, guildButton);
};

// One of the pages: a list, which is made when it is first seen.
class EventTabContents : public Component, public IListSource {
 public:
  using Row = std::variant<EventNote, EventReward, EventMember>;

  void Show(std::vector<Row> rows, const std::string& alert = {});  // the alert stands in place of rows

  int CellCount(ListView& list) override { return static_cast<int>(rows.size()); }
  float CellSize(ListView& list, int index) override;
  Ref<SceneObject> CellAt(ListView& list, int index) override;

 private:
  WIRED(ListView, m_ScrollView);
  WIRED(Text, m_NoDataAlertText);
  WIRED_TEMPLATE(EventNoteParts, eventNoteParts);
  WIRED_TEMPLATE(EventItemParts, m_EventItemPrefab);
  WIRED_TEMPLATE(EventRankingItemParts, m_EventRankingItemPrefab);
  AUTHORED(float, lineHeight, 40);  // of a note; a description takes two
  AUTHORED(float, buttonHeight, 80);
  std::vector<Row> rows;
};

// The description of a guild event, with its rewards. Its buttons ask the screen, where an EventPage answers.
class EventPopupView : public PopupView {
 public:
  using InitData = EventPopupData;
  using TemporaryStoredData = EventTemporaryStoredData;
  enum class Tab { Personal, Guild, Ranking };

  bool SetData(const BaseInitialData& data) override;

 private:
  void ShowTab(int tab);
  std::vector<EventTabContents::Row> PersonalRows() const;
  std::vector<EventTabContents::Row> GuildRows() const;
  std::vector<EventTabContents::Row> RankingRows() const;
  void AddRewards(std::vector<EventTabContents::Row>& rows,
                  const std::vector<GuildEventRewardDataRecord>& rewards) const;

  WIRED(EventSummaryManager, m_SummaryManager);
  WIRED(CardList::ChoiceRow, m_TabButtonArray);
  WIRED_LIST(EventTabContents, m_TabButtonContentArray, 3);
  WIRED(HidePagePopupButton, m_Button);
  InitData shown;
  bool isMember = false;
  std::array<bool, 3> isInit{};
};

}  // namespace Varek::View::QuestEventMap
