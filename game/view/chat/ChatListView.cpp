/*
 * Keeps a chat's rows, which are own messages, those of others and date lines, and supplies their
 * cells. SetMessageList compares the room's whole list with the ids of the previous one, drops
 * rows that are too old, appends what is new and returns it. These steps only change the rows and
 * set flags; OnLateUpdate then brings the display up to date once a frame. Init must come first,
 * as it provides the stamps and makes the view its own source.
 */
#include "game/view/chat/ChatListView.h"

#include <algorithm>
#include <charconv>

#include "engine/data/RecordJson.h"
#include "framework/http/util/ServerTime.h"
#include "game/config/LoadedConfig.h"
#include "game/data/chat/ChatConfigValue.h"
#include "game/data/chat/ChatDataRecords.h"

namespace Varek::View::Chat {

namespace {

std::vector<int> SortedIds(std::span<const Message> messages) {
  std::vector<int> ids;
  for (const Message& message : messages) ids.push_back(message.messageId);
  // Those who use the ids look them up by binary search, which needs this order.
  std::ranges::sort(ids);
  return ids;
}

// "[card_102]Ann has found …"
CardMstModel AnnouncedCard(const Message& message) {
  constexpr std::string_view start = "[card_";
  int id = 0;
  if (message.messageType != MessageType::gachaGain || !message.data.starts_with(start)) return {};
  // Stops at the first character that is no digit, so the closing bracket ends the number. Without
  // digits the id stays 0.
  std::from_chars(message.data.data() + start.size(), message.data.data() + message.data.size(), id);
  return CardMstModelRepository::GetByCardMstId(id);
}

Ptr<CharacterModel> JobOf(const Message& sent, const ChatListView::Jobs& jobs) {
  const auto parameter = Json::Parse(sent.parameter);
  ChatCharacterData sender;
  // A parameter that can't be read gives no character, as does one missing from the jobs; the
  // message is shown all the same.
  if (std::string error; !parameter || !FromJson(*parameter, sender, error)) return {};
  const auto found =
      std::ranges::find(jobs, sender.characterMstId, [](const auto& job) { return job->CharacterMstId(); });
  return found == jobs.end() ? Ptr<CharacterModel>() : *found;
}

}  // namespace

void ChatListView::Init(const std::vector<ChatStampMstModel>& stampModelList) {
  stamps.clear();
  for (const auto& stamp : stampModelList) stamps.try_emplace(stamp->replaceMessage, stamp);
  SetSource(this);
}

std::vector<Message> ChatListView::SetMessageList(const std::vector<Message>& messageList, int ownUserId,
                                                  const Jobs& jobs) {
  // At least 1, because a negative length would become a huge number in the cast.
  const auto most =
      static_cast<size_t>(std::max(LoadedConfig::Get<Data::Chat::ChatConfigValue>().messageListLength, 1));
  // With a length of 100 and 120 messages, existing rows of the first 20 go.
  DestroyOldMessage(std::span(messageList).last(std::min(most, messageList.size())));
  std::vector<Message> added;
  for (const Message& message : messageList) {
    // Compares with the whole previous list and not with the rows, so a message whose row was
    // dropped for its age doesn't return.
    if (std::ranges::binary_search(idsBefore, message.messageId)) continue;
    AddDateLineBefore(ServerTime::GetConvertTimeFromJst(message.createdTime));
    if (message.userId == ownUserId) {
      SetSelfMessage(message, AnnouncedCard(message));
    } else {
      SetOtherMessage(message, JobOf(message, jobs), message.userName, AnnouncedCard(message));
    }
    added.push_back(message);
  }
  idsBefore = SortedIds(messageList);
  return added;
}

void ChatListView::AddDateLineBefore(DateTime time) {
  // The first message gets a date line only if it isn't from today. After that a line comes when
  // the day advances, as between 23:50 and 00:10.
  const bool isNewDay = lastTime ? time.Date() > lastTime->Date() : time.Date() != ServerTime::Now().Date();
  if (isNewDay) SetDateLine(time);
  // Kept between calls, so later messages of the same day get no second line.
  lastTime = time;
}

void ChatListView::SetSelfMessage(const Message& message, const CardMstModel& cardMstModel) {
  Add({.kind = Kind::Own, .height = myChatParts->HeightFor(message), .message = message, .cardMstModel = cardMstModel});
  // Writing something takes the player to the end, wherever the list stood. Messages of others
  // don't do that.
  goesToEnd = true;
}

void ChatListView::SetOtherMessage(const Message& message, Ptr<CharacterModel> characterModel,
                                   const std::string& userName, const CardMstModel& cardMstModel) {
  Add({.kind = Kind::Other,
       .height = otherChatParts->HeightFor(message),
       .message = message,
       .cardMstModel = cardMstModel,
       .characterModel = std::move(characterModel),
       .userName = userName});
}

void ChatListView::SetDateLine(DateTime date) {
  Add({.kind = Kind::Date, .height = dateChatParts->GetObject().GetTransform().Size().y, .date = date});
}

void ChatListView::Add(Row row) {
  chatList.push_back(std::move(row));
  isChanged = true;
}

void ChatListView::DestroyOldMessage(std::span<const Message> messageList) {
  const std::vector<int> kept = SortedIds(messageList);
  const auto remove = [this](const Row& row) {
    // Adds up until OnLateUpdate, which moves the view by the sum.
    removedHeight += row.height;
    isChanged = true;
  };
  std::vector<Row> rest;
  for (Row& row : chatList) {
    if (row.kind != Kind::Date && !std::ranges::binary_search(kept, row.message.messageId)) {
      remove(row);
      continue;
    }
    // Two date lines in a row mean that the messages between them are gone. Of date, date,
    // message, only the second date and the message remain.
    if (row.kind == Kind::Date && !rest.empty() && rest.back().kind == Kind::Date) {
      // Must come before pop_back, since it reads the row's height.
      remove(rest.back());
      rest.pop_back();
    }
    rest.push_back(std::move(row));
  }
  chatList = std::move(rest);
}

void ChatListView::ClearMessage() {
  chatList.clear();
  // Without the old ids, the next list counts as entirely new.
  idsBefore.clear();
  lastTime.reset();
  isChanged = goesToEnd = true;
}

// One unit of slack: with a content of 1000 and a view of 400, offset 599 is already the end.
bool ChatListView::IsAtEnd() const { return Offset() + ViewArea().height >= ContentArea().height - 1; }

// All that came in a frame is shown at once; what a hidden list has missed, when it is seen again.
void ChatListView::OnLateUpdate() {
  if (std::exchange(isChanged, false)) {
    // Keeps the same messages in view when rows above them go: at offset 500 with 120 removed, the
    // view moves to 380.
    const float offset = Offset() - std::exchange(removedHeight, 0);
    // Asked before the list is resized. A reader at the end follows new messages, while one who
    // has scrolled up keeps the place.
    if (std::exchange(goesToEnd, false) || IsAtEnd()) {
      Reload(1);
    } else {
      SetOffset(std::max(offset, 0.0f));
      Resize();
    }
  }
  ListView::OnLateUpdate();
}

ChatStampMstModel ChatListView::StampOf(const Message& message) const {
  const auto found = stamps.find(message.data);
  // Looks at the text alone, whatever the type. Without a match the cell gets an empty model.
  return found == stamps.end() ? ChatStampMstModel() : found->second;
}

Ref<SceneObject> ChatListView::CellAt(ListView& list, int index) {
  const Row& row = chatList[index];
  // Takes a cell made from the given original and fills it completely, as it may have shown
  // another row before.
  const auto take = [&](const auto& original, const auto& fill) {
    const auto cell = TakeCell(Ref(original.Get()));
    fill(*cell);
    return Ref(&cell->GetObject());
  };
  switch (row.kind) {
    case Kind::Own:
      return take(myChatParts, [&](auto& cell) { cell.Init(row.message, StampOf(row.message), row.cardMstModel); });
    case Kind::Other:
      return take(otherChatParts, [&](auto& cell) {
        cell.Init(row.message, StampOf(row.message), row.characterModel, row.userName, row.cardMstModel);
      });
    // Leaves the switch, so that the function ends in a return on every path.
    case Kind::Date: break;
  }
  return take(dateChatParts, [&](auto& cell) { cell.SetLastUpdateDate(row.date); });
}

}  // namespace Varek::View::Chat
