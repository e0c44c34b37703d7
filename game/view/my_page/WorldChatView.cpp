/*
 * Runs the world chat window: room names, the message list and the sliding panel. New messages
 * reach the list through UpdateList, which decides whether to jump to the end or hold the reader's
 * place. The panel changes its own look at once and reports opening, closing and translation to
 * the current screen through IWorldChatEvents. Slide animates a change of state and Rest fixes the
 * final one; Init uses Rest alone, so the panel starts without movement.
 */
#include "game/view/my_page/WorldChatView.h"

#include "engine/motion/Tween.h"
#include "game/config/LoadedConfig.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/global/language/TextKey.h"
#include "game/net/config/FeatureSections.h"
#include "game/util/PlayerText.h"

namespace Varek::View::MyPage {

namespace {

constexpr TextKey numberedRoom{51709};
constexpr double slideTime = 0.25;

}  // namespace

// At least 1, so there is a room even when the configuration gives zero.
int WorldChatRoom::Count() { return std::max(LoadedConfig::Get<WorldChatConfigValue>().maxRoomNum, 1); }

WorldChatRoom WorldChatRoom::At(int roomNumber) {
  using ColaboType = Net::Http::WorldChat::WorldChatConfig::ColaboType;
  const auto rooms = LoadedConfig::Get<WorldChatConfigValue>().roomList;
  // Names are used only if the list has exactly Count() rooms. Otherwise room 0 is shown as number
  // 1, room 1 as number 2. With names, a number outside the list makes at() throw.
  if (std::ssize(rooms) != Count()) return {numberedRoom(roomNumber + 1)};
  const auto& room = rooms.at(roomNumber);
  return {room.name, static_cast<ColaboType>(room.flag) == ColaboType::Colabo};
}

// --- The messages

void WorldChatScrollCellView::Show(const WorldChatDataRecord& message, bool isTranslate, bool isOwn) {
  worldChatData = message;
  messageText->SetText(fmt::format("<color={}>{}:</color> {}", nameColor.Get(), WithoutEffect(message.userName),
                                   WithoutEffect(isTranslate ? message.userLanguage : message.original)));
  // The player's own messages can't be tapped.
  SetInteractable(!isOwn);
}

void WorldChatScrollView::UpdateList(int reader, std::vector<WorldChatDataRecord> all, bool translates,
                                     bool viewLastCell) {
  // Measured on the old list, before it is replaced. Being within one unit of the bottom counts as
  // the end, which absorbs rounding.
  const bool isAtEnd = Offset() + ViewArea().Size().y >= ContentArea().Size().y - 1;
  const int oldest = all.empty() ? 0 : all.front().worldChatDataId;
  // Needs messages in ascending id order. If the old ids are 1 to 5 and the new list starts at 3,
  // this finds index 2, and the height of the first two rows is taken off the offset below. An
  // empty new list gives 0, so with positive ids nothing counts as removed.
  const auto kept = std::ranges::lower_bound(messages, oldest, {}, &WorldChatDataRecord::worldChatDataId);
  const float removedHeight = OffsetOf(static_cast<int>(kept - messages.begin())) - OffsetOf(0);
  userId = reader;
  messages = std::move(all);
  isTranslate = translates;
  if (viewLastCell || isAtEnd) return Reload(1);
  SetOffset(std::max(Offset() - removedHeight, 0.0f));
  Resize();
}

void WorldChatScrollView::Fill(WorldChatScrollCellView& row, int index) const {
  row.Show(messages[index], isTranslate, messages[index].userId == userId);
}

float WorldChatScrollView::CellSize(ListView& list, int index) {
  // The template itself is filled to measure the text, so its content is overwritten with each
  // call and means nothing afterwards.
  Fill(*cell, index);
  return cell->HeightIn(ViewArea().Size().x);
}

Ref<SceneObject> WorldChatScrollView::CellAt(ListView& list, int index) {
  const auto row = TakeCell<WorldChatScrollCellView>(cell);
  Fill(*row, index);
  return &row->GetObject();
}

// --- The panel

void WorldChatView::OnCreate() {
  showButton->onClick.Add({this, &WorldChatView::Show});
  window->hideButton->onClick.Add({this, &WorldChatView::Hide});
  window->translateButton->onClick.Add({this, &WorldChatView::SwitchTranslate});
  window->scaleButton->onClick.Add({this, &WorldChatView::SwitchScaleWindow});
}

void WorldChatView::Init(bool translates, int roomNumber, bool isOpened) {
  window->translateButton->Set(translateEnabled = translates);
  window->scaleButton->Set(isScaleWindow);
  SetWorldName(roomNumber);
  Rest(isOpened);
}

void WorldChatView::Rest(bool isShown) {
  Transform& place = window->GetObject().GetTransform();
  place.SetAnchoredPosition({WindowX(isShown), place.AnchoredPosition().y});
  window->GetObject().SetActive(isShown);
  window->hideButton->SetInteractable(true);
  showButton->GetObject().SetActive(!isShown);
}

void WorldChatView::SetWorldName(int roomNumber) {
  const WorldChatRoom room = WorldChatRoom::At(roomNumber);
  SetWorldName(room.name);
  window->roomButton->colaboIcon->GetObject().SetActive(room.isColabo);
}

// The way back opens when the window has come to rest.
void WorldChatView::Slide(bool isShown) {
  // Neither button works during the slide, so a second one can't be started from them. The window
  // must be active in both directions to be seen moving.
  showButton->GetObject().SetActive(false);
  window->GetObject().SetActive(true);
  window->hideButton->SetInteractable(false);
  if (isShown) window->scrollView->UpdateScrollPosition();
  Tween::MoveX(window, WindowX(isShown), slideTime).OnComplete([this, isShown] { Rest(isShown); });
  CurrentScreen::Send<IWorldChatEvents>([&](auto& screen) { screen.ChangeState(isShown); });
}

void WorldChatView::SwitchTranslate() {
  // Only the switch changes here. The messages follow when the screen answers with UpdateMessages.
  window->translateButton->Set(translateEnabled = !translateEnabled);
  CurrentScreen::Send<IWorldChatEvents>([&](auto& screen) { screen.SwitchTranslate(translateEnabled); });
}

void WorldChatView::SwitchScaleWindow() {
  window->scaleButton->Set(isScaleWindow = !isScaleWindow);
  // While the window is large it has no hide button, so the player has to shrink it first.
  window->hideButton->GetObject().SetActive(!isScaleWindow);
  Transform& frame = window->GetObject().GetTransform();
  frame.SetSize({frame.Size().x, isScaleWindow ? expandedHeight.Get() : shrunkHeight.Get()});
  window->scrollView->UpdateScrollPosition();
}

}  // namespace Varek::View::MyPage
