#pragma once
#include "game/event_handler/quest_event_map/EventPopupData.h"
#include "game/event_handler/quest_out_battle/IEventSelectButtonEventHandller.h"
#include "game/view/common/PictureLoad.h"
#include "game/view/common/button/BaseButton.h"

// The rows in the description of a guild event.
namespace Varek::View::QuestEventMap {

// Opens the page that explains the event.
class EventSelectPlayButton : public BaseButton<IEventSelectButtonEventHandller> {
 public:
  void Init(const std::string& url) { webUrl = url; }

 private:
  void Execute(IEventSelectButtonEventHandller& controller) override { controller.OnClickPlayButton(webUrl); }

  std::string webUrl;
};

class EventSelectGuildButton : public ClickButton<&IEventSelectButtonEventHandller::OnClickGuildButton> {};

// Words between the rewards, each part only when it has some.
struct EventNote {
  std::string title;
  int titleValue{};
  std::string subTitle, description;
  bool hasGuildButton{};
};

class EventNoteParts : public Component {
 public:
  void Show(const EventNote& note);

 private:
  WIRED(Text, m_TitleText);
  WIRED(Text, m_TitleValueText);
  WIRED(Text, m_SubText);
  WIRED(Text, m_DescriptionTextParts);
  WIRED(EventSelectGuildButton, guildButton);
};

// A reward, and what it takes.
struct EventReward {
  GuildEventRewardDataRecord reward;
  std::string pointCountTitle;
};

class EventItemParts : public Component {
 public:
  void Show(const EventReward& reward);

 private:
  WIRED(Image, m_ItemIconImage);
  WIRED(Text, m_ItemNameText);
  WIRED(Text, m_ItemHoldCountText);
  WIRED(Text, m_EventItemCountTitleText);
  WIRED(Text, m_EventItemCountText);
  WIRED(Image, m_EventAchievementImage);
  PictureLoad iconLoad;
};

// A member of the guild. The player's own row has a heading.
struct EventMember {
  GuildEventUserDataRecord user;
  int ranking{};
  std::string pointCountTitle, heading;
};

class EventRankingItemParts : public Component {
 public:
  void Show(const EventMember& member);

 private:
  WIRED(Text, m_RankItemTitleText);
  WIRED(Image, m_ItemIconImage);
  WIRED_LIST(Image, m_RankingIconImage, 3);  // one for each of the first ranks
  WIRED(Text, m_RankUserNameText);
  WIRED(Text, m_UserRankValueText);
  WIRED(Text, m_EventUserLoginValueText);
  WIRED(Text, m_EventItemCountTitleText);
  WIRED(Text, m_EventItemCountText);
  PictureLoad iconLoad;
};

}  // namespace Varek::View::QuestEventMap
