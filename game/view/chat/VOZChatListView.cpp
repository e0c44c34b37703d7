/*
 * Shows the spectators' chat in a list whose rows are filled when CellAt is asked for them.
 * SetMessage stores a record and its computed height at the same index and sets flags, which
 * OnLateUpdate turns into one Reload or Resize per frame. A filled row picks its side, its
 * language and either a bubble or a stamp. Init has to come before the first message, because the
 * stored heights depend on the own user id and the translation setting.
 */
#include "game/view/chat/VOZChatListView.h"

#include <algorithm>

#include "engine/data/Text.h"
#include "engine/ui/looks/SpriteSource.h"
#include "framework/http/util/ServerTime.h"
#include "game/asset_bundle/chat/ChatAssetLoader.h"
#include "game/config/chat/VozChatDefine.h"
#include "game/data/chat/ChatTypes.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/gvg_battle/IGvgWGCUIEventHandler.h"
#include "game/global/language/LocalizationManager.h"
#include "game/global/language/TextKey.h"
#include "game/model/user/UserModel.h"
#include "game/util/PlayerText.h"
#include "game/view/common/ShownPictures.h"

namespace Varek::View::Chat {

namespace {

constexpr TextKey deleted{52397};

// In units of a kana or Hangul letter; those of other scripts are half as wide.
int WidthOf(std::string_view text) {
  constexpr char32_t firstWide = 0x1100;
  int halves = 0;
  for (const char32_t letter : ToCodePoints(text)) halves += letter < firstWide ? 1 : 2;
  // Halves are rounded up: "abc" makes 3 halves and so a width of 2.
  return (halves + 1) / 2;
}

}  // namespace

// --- A row

void VOZChatPartsView::OnCreate() { otherParts->reportButton->onClick.Add({this, &VOZChatPartsView::OpenReport}); }

void VOZChatPartsView::SetData(const GvgBattleSpectateChatRecord& shown, bool isOwnMessage,
                               const ChatStampMstModel& stampModel, bool isTranslate) {
  record = shown;
  isOwn = isOwnMessage;
  stampMstModel = stampModel;
  ownParts->GetObject().SetActive(isOwn);
  otherParts->GetObject().SetActive(!isOwn);
  static constexpr Color participantUserNameTextColor{0.6784314f, 0.84705883f, 0.6862745f, 1};
  otherParts->otherUserNameText->SetText(WithoutEffect(record.userName));
  // White has to be set explicitly, because a reused row may still have the participant's colour.
  otherParts->otherUserNameText->SetColor(record.isGvgPlayer ? participantUserNameTextColor : Color::White());
  otherParts->participantIconImage->GetObject().SetActive(record.isGvgPlayer);
  UpdateTranslate(isTranslate);
}

void VOZChatPartsView::UpdateTranslate(bool isTranslate) {
  Side& side = isOwn ? *ownParts : *otherParts;
  side.Show(record, GetMessageText(record, isTranslate));
  // A load begun for the row's former message must not put its picture into this one.
  stampLoad.Stop();
  if (record.messageType != MessageType::Stamp || record.isDeleted || !stampMstModel) return;
  const LanguageType language = GetLanguageType(record, isTranslate);
  ShownPictures::Load(stampLoad, this,
                      fmt::format("stamp {} {}", static_cast<int>(language), stampMstModel->resourceName),
                      ChatAssetLoader::LoadStampSprite(stampMstModel, language),
                      [image = Ref<Image>(side.stampImage)](const SpritePtr& sprite) {
                        // The image may be gone by now, or there may be no sprite. Show has hidden
                        // the stamp, so without a sprite it stays hidden.
                        if (!image || !sprite) return;
                        image->SetSprite(sprite);
                        image->GetObject().SetActive(true);
                      });
}

void VOZChatPartsView::Side::Show(const GvgBattleSpectateChatRecord& record, const std::string& text) {
  // A deleted stamp counts as text, so that the bubble appears with the replacement words.
  const bool isStamp = record.messageType == MessageType::Stamp && !record.isDeleted;
  stampImage->GetObject().SetActive(false);
  messageParts->GetObject().SetActive(!isStamp && (record.isDeleted || MessageType::IsWritten(record.messageType)));
  messageParts->SetBack(
      SpriteSource::Find(record.isGvgPlayer ? participantChatMessagePartsSprite : defaultChatMessagePartsSprite));
  messageParts->Show(WithoutEffect(text));
  updateTimeValueText->SetText(ServerTime::GetConvertTimeFromJst(record.createdTime).ToString("HH:mm"));
  if (isStamp)
    PlaceTimeBeside(*stampImage);
  else
    PlaceTimeBeside(*messageParts);
}

// Towards the middle; both hang on the same edge of the row.
void VOZChatPartsView::Side::PlaceTimeBeside(const Component& body) {
  constexpr float gap = 8;
  const Transform& place = body.GetObject().GetTransform();
  Transform& time = updateTimeValueText->GetObject().GetTransform();
  // With a width of 100, an x of 20 and a pivot of 0 the time goes to 128; with an x of -20 and a
  // pivot of 1 it goes to -128. The size is read at this moment, so the bubble has to be filled
  // first.
  const float way = place.Size().x + gap, x = place.AnchoredPosition().x;
  time.SetAnchoredPosition({place.Pivot().x > 0.5f ? x - way : x + way, time.AnchoredPosition().y});
}

std::string VOZChatPartsView::GetMessageText(const GvgBattleSpectateChatRecord& record, bool isTranslate) {
  const int language =
      isTranslate ? VozChatDefine::GetChatLanguageType(LocalizationManager::Language()) : record.language;
  const auto text = record.data.find(language);
  return text == record.data.end() ? "" : text->second;
}

// Has to choose the same language as GetMessageText, so that the stamp's picture matches the text
// it was found by.
LanguageType VOZChatPartsView::GetLanguageType(const GvgBattleSpectateChatRecord& record, bool isTranslate) {
  return isTranslate ? LocalizationManager::Language() : VozChatDefine::GetLanguageType(record.language);
}

void VOZChatPartsView::OpenReport() {
  CurrentScreen::Send<EventHandler::GvgBattle::IGvgWGCUIEventHandler>(
      [this](auto& screen) { screen.OnOpenReport(record); });
}

// --- The list

void VOZChatListView::Init(const std::vector<ChatStampMstModel>& stampModelList, bool isInitTranslate) {
  stamps.clear();
  // When two stamps have the same text, the first one is kept.
  for (const auto& stamp : stampModelList) stamps.try_emplace(stamp->replaceMessage, stamp);
  const auto own = UserModelRepository::GetOwn();
  ownUserId = own ? own->userId : 0;
  isTranslate = isInitTranslate;
  SetSource(this);
}

float VOZChatListView::GetHeightFloat(const GvgBattleSpectateChatRecord& record) const {
  constexpr float DefaultCellHeight = 70, AddLineHeight = 30, StampCellHeight = 220, UserNameHeight = 30;
  constexpr int MaxTextPerLine = 15;
  // Another player's text of width 32 takes 30 for the name, 32 / 15 = 2 added lines of 30 each
  // and the base of 70, which makes 160. An own text of width 14 takes just 70.
  float height = record.userId == ownUserId ? 0 : UserNameHeight;
  if (record.messageType == MessageType::Stamp) height += StampCellHeight;
  if (MessageType::IsWritten(record.messageType))
    height += static_cast<float>(WidthOf(GetMessageData(record)) / MaxTextPerLine) * AddLineHeight + DefaultCellHeight;
  return height;
}

void VOZChatListView::SetMessage(const GvgBattleSpectateChatRecord& record) {
  if (std::ssize(messages) >= VOZChatMaxPoolThreshold) Reset();
  // Asked before the message is added, since IsAtEnd compares with the number held: with 10
  // messages and index 8 the last in view it is true, with 11 it would be false. An earlier yes
  // from the same frame is kept.
  goesToEnd |= record.userId == ownUserId || IsAtEnd();
  heights.push_back(GetHeightFloat(record));
  messages.push_back(record);
  isChanged = true;
}

void VOZChatListView::ChangeMessage(const GvgBattleSpectateChatRecord& record) {
  const auto held = std::ranges::find(messages, record.messageId, &GvgBattleSpectateChatRecord::messageId);
  // An id that is not held, for instance after a Reset, is ignored.
  if (held == messages.end()) return;
  held->userName = deleted();
  for (auto& [language, text] : held->data) text = deleted();
  // A record without a JP entry gets one, so that the lookup by its new language finds the text
  // when translation is off.
  held->data.try_emplace(VozChatDefine::JP, deleted());
  held->language = VozChatDefine::JP;
  held->isDeleted = 1;
  const auto isHeld = [&](const Cell& cell) { return cell.index == held - messages.begin(); };
  // A message out of view needs no redraw now; CellAt reads the changed record when its row comes
  // up.
  if (std::ranges::any_of(VisibleCells(), isHeld)) JumpLatest();
}

void VOZChatListView::Reset() {
  messages.clear();
  heights.clear();
  JumpLatest();
}

void VOZChatListView::UpdateTranslate(bool value) {
  if (std::exchange(isTranslate, value) == value) return;
  // GetHeightFloat reads isTranslate through GetMessageData, so the new value has to be set by
  // now. The results overwrite heights in place, which therefore must be as long as messages.
  std::ranges::transform(messages, heights.begin(), [this](const auto& record) { return GetHeightFloat(record); });
  goesToEnd |= IsAtEnd();
  isChanged = true;
}

bool VOZChatListView::IsAtEnd() const {
  constexpr int near = 2;
  // A list without visible rows counts as being at its end, so its first messages are followed.
  return VisibleCells().empty() || VisibleCells().back().index >= std::ssize(messages) - near;
}

// All that came in a frame is shown at once; what a hidden list has missed, when it is seen again.
void VOZChatListView::OnLateUpdate() {
  // Each flag is cleared before the work starts, so a change flagged during it is kept for the
  // next frame.
  if (std::exchange(isChanged, false)) {
    if (std::exchange(goesToEnd, false))
      Reload(1);
    else
      Resize();
  }
  // Comes after the reload or resize, so that the base's update works from the new content.
  ListView::OnLateUpdate();
}

Ref<SceneObject> VOZChatListView::CellAt(ListView&, int index) {
  const GvgBattleSpectateChatRecord& record = messages[static_cast<size_t>(index)];
  const auto row = TakeCell(chatParts);
  // Stamps are matched by text, yet a written message with the same words stays text, since the
  // row checks messageType before it loads a picture. Without a match the row gets an empty model
  // and loads nothing.
  const auto stamp = stamps.find(GetMessageData(record));
  row->SetData(record, record.userId == ownUserId, stamp == stamps.end() ? ChatStampMstModel() : stamp->second,
               isTranslate);
  return &row->GetObject();
}

}  // namespace Varek::View::Chat
