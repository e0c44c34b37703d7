#pragma once
#include "engine/render/Sprite.h"
#include "game/model/guild/GuildEventRewardDataModel.h"

namespace Varek::View::QuestEventMap {

// What a guild collects in an event, which words its description.
enum class PointItemTextType { Medal, Ticket, Sugoroku };

// "EventDescPopup", the description of a guild event; EventTemporaryStoredData keeps what a screen needs for the next
// one.
struct EventPopupData {
  static constexpr const char* PopupName = "EventDescPopup";

  SpritePtr assetBannerSprite;
  std::string eventRemainTime;
  int announceMstId{};  // that explains the event; 0: none
  PointItemTextType pointItemTextType{};
  bool enableGuildRewardText{};
  GuildEventRewardDataModel eventData;
  Callback<> action;  // when the popup has been closed
  int lastTime{};     // 1: the event is over
  std::string assetName, resourceName;
};

}  // namespace Varek::View::QuestEventMap

namespace Varek {
using View::QuestEventMap::EventPopupData;
using View::QuestEventMap::PointItemTextType;
}  // namespace Varek
