/*
 * Fills the rows of a chat: a bubble, a stamp or the announcement of a card with the time beside
 * it, the line of a date, and the icon of a member. ShowMessage sets words and sizes at once,
 * while the pictures come later through the PictureLoad of their place. As message rows are used
 * again, each fill first stops the earlier load and hides the earlier picture. HeightFor measures
 * with the same ShownText and SizeFor that drawing uses, so a row's measured height fits what it
 * later shows.
 */
#include "game/view/chat/ChatPartsViews.h"

#include "common/util/DateUtil.h"
#include "engine/render/text/TextLayout.h"
#include "framework/http/util/ServerTime.h"
#include "game/asset_bundle/card/CardAssetLoader.h"
#include "game/asset_bundle/character/CharacterAssetLoader.h"
#include "game/asset_bundle/chat/ChatAssetLoader.h"
#include "game/data/chat/ChatTypes.h"
#include "game/event_handler/chat/BattleChatEvents.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/global/ContentsBlocker.h"
#include "game/util/PlayerText.h"
#include "game/view/common/ShownPictures.h"

namespace Varek::View::Chat {

namespace {

// The announcement of a card begins with the card: "[card_102]Ann has found …". What is of a kind that nobody knows
// here isn't meant to be read.
std::string ShownText(int messageType, const std::string& text) {
  if (!MessageType::IsText(messageType)) return "";
  // Only the announcement of a card is searched, so an ordinary message keeps its brackets. In
  // "[card_102]Ann" the bracket is at 9, and the text from 10 on is "Ann"; without a bracket the
  // text stays whole.
  const size_t end = messageType == MessageType::gachaGain ? text.find(']') : text.npos;
  return WithoutEffect(end == text.npos ? text : text.substr(end + 1));
}

bool HasPins() { return ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsBlockColosseumV2); }

// Without a sprite the image is hidden, as it may still hold the one from the row's last use.
void ShowPicture(const Ref<Image>& image, const SpritePtr& sprite) {
  if (sprite) image->SetSprite(sprite);
  image->GetObject().SetActive(static_cast<bool>(sprite));
}

}  // namespace

// --- A bubble

Vector2 ChatBubble::SizeFor(const std::string& text) const {
  // Takes only the style from messageValueText, so a text can be measured without being shown.
  // Rounding up keeps the box from being a fraction too small for its words. With the values in
  // the header, words of 100.2 by 30.5 give 101 + 36 = 137 by 31 + 24 = 55.
  const Vector2 words = TextLayout::PreferredSize(text, messageValueText->Style(), mostWidth);
  return {std::ceil(words.x) + airX, std::max(std::ceil(words.y) + airY, leastHeight.Get())};
}

void ChatBubble::Show(const std::string& text) {
  messageValueText->SetText(text);
  GetObject().GetTransform().SetSize(SizeFor(text));
}

void ChatBubble::SetPin(bool isShown) {
  if (pinImage) pinImage->GetObject().SetActive(isShown);
}

void ChatBubble::SetCardImage(const SpritePtr& sprite) {
  if (cardImage) ShowPicture(cardImage, sprite);
}

// --- The rows

float BaseChatPartsView::HeightFor(const Message& message) const {
  const auto body = [&] {
    switch (message.messageType) {
      // The height is that of the image's frame, so it doesn't depend on whether the picture has
      // loaded.
      case MessageType::Stamp: return stampImage->GetObject().GetTransform().Size().y;
      case MessageType::gachaGain:
        return highRarityCardMessageParts->SizeFor(ShownText(message.messageType, message.data)).y;
      default: return messageParts->SizeFor(ShownText(message.messageType, message.data)).y;
    }
  };
  return body() + airAround;
}

void BaseChatPartsView::SetMessageText(int messageType, const ChatStampMstModel& stampModel,
                                       const std::string& messageValueString) {
  // Exactly one of the three bodies is used; the others are switched off each time because the row
  // may have shown another kind before.
  const bool isStamp = messageType == MessageType::Stamp, isCard = messageType == MessageType::gachaGain;
  messageParts->GetObject().SetActive(!isStamp && !isCard);
  highRarityCardMessageParts->GetObject().SetActive(isCard);
  // Comes before the new load, so that the stamp of the row's former message can't appear over
  // this one.
  stampLoad.Stop();
  stampImage->GetObject().SetActive(false);
  if (isStamp) {
    // A stamp without a model leaves its place empty, but the time is still put beside it. The
    // language is part of the picture's name, so one stamp has a different name in each language.
    if (stampModel)
      ShownPictures::Load(
          stampLoad, this,
          fmt::format("stamp {} {}", static_cast<int>(LocalizationManager::Language()), stampModel->resourceName),
          ChatAssetLoader::LoadStampSprite(stampModel),
          [this](const SpritePtr& sprite) { ShowPicture(stampImage, sprite); });
    return PlaceTimeBeside(*stampImage);
  }
  ChatBubble& bubble = isCard ? *highRarityCardMessageParts : *messageParts;
  // Show must run before PlaceTimeBeside, which reads the size that the bubble gets here.
  bubble.Show(ShownText(messageType, messageValueString));
  PlaceTimeBeside(bubble);
}

// On the side towards the middle; both hang on the same edge of the row.
void BaseChatPartsView::PlaceTimeBeside(const Component& body) {
  constexpr float gap = 8;
  const Transform& place = body.GetObject().GetTransform();
  Transform& time = updateTimeValueText->GetObject().GetTransform();
  // The pivot tells which edge the body hangs on. A body 200 wide at x = -20 with pivot 1 puts the
  // time at -20 - 208 = -228; at x = 20 with pivot 0 it is 228.
  const float way = place.Size().x + gap, x = place.AnchoredPosition().x;
  time.SetAnchoredPosition({place.Pivot().x > 0.5f ? x - way : x + way, time.AnchoredPosition().y});
}

// The conversion happens here, so callers pass the server's time as it is; converting it before as
// well would shift the hour twice.
void BaseChatPartsView::SetLastUpdateTime(DateTime time) {
  updateTimeValueText->SetText(ServerTime::GetConvertTimeFromJst(time).ToString("HH:mm"));
}

void BaseChatPartsView::ShowMessage(const Message& message, const ChatStampMstModel& stampModel,
                                    const CardMstModel& cardMstModel) {
  messageId = message.messageId;
  SetLastUpdateTime(message.createdTime);
  SetMessageText(message.messageType, stampModel, message.data);
  // Set for each message, also to take away the pin that a former one left on this row.
  messageParts->SetPin(message.messageType == MessageType::Pin && HasPins());
  cardLoad.Stop();
  // Hides the former card at once; it stays hidden if there is no model or no picture comes.
  SetCardImage({});
  if (cardMstModel)
    ShownPictures::Load(cardLoad, this, "card " + cardMstModel->resourceName,
                        CardAssetLoader::LoadCardSSprite(cardMstModel),
                        [this](const SpritePtr& sprite) { SetCardImage(sprite); });
}

void OtherChatPartsView::OnCreate() { contractButton->onClick.Add({this, &OtherChatPartsView::OpenContract}); }

void OtherChatPartsView::Init(const Message& shown, const ChatStampMstModel& stampModel,
                              const Ptr<CharacterModel>& characterModel, const std::string& userName,
                              const CardMstModel& cardMstModel) {
  // A copy, because OpenContract sends the whole message when the button is tapped, long after
  // this call.
  message = shown;
  SetUserName(userName);
  ShowMessage(message, stampModel, cardMstModel);
  memberLoad.Stop();
  SetImage({});
  if (characterModel)
    ShownPictures::Load(memberLoad, this, "face " + std::to_string(characterModel->CharacterMstId()),
                        CharacterAssetLoader::LoadCharacterChatSprite(characterModel),
                        [this](const SpritePtr& sprite) { SetImage(sprite); });
}

void OtherChatPartsView::SetUserName(const std::string& name) { userNameText->SetText(WithoutEffect(name)); }
void OtherChatPartsView::SetImage(const SpritePtr& sprite) { ShowPicture(userMemberImage, sprite); }

void OtherChatPartsView::OpenContract() {
  CurrentScreen::Send<EventHandler::Chat::IContractEventHandler>(
      [this](auto& screen) { screen.OnOpenContract(message); });
}

// Unlike SetLastUpdateTime this converts nothing, so the date must already be in the time zone
// that the reader is to see.
void DateChatPartsView::SetLastUpdateDate(DateTime date) {
  updateDateValueText->SetText(date.ToString(DateUtil::GetFullDateFormat(LocalizationManager::Language())));
}

// --- A member

void ChatCharacterParts::InitializeForList(const Ptr<CharacterModel>& character, int user) {
  characterModel = character;
  userId = user;
  SetImage(character);
}

void ChatCharacterParts::SetImage(const Ptr<CharacterModel>& character) {
  const auto show = [this](const SpritePtr& sprite) {
    ShowPicture(CharacterImage, sprite);
    // The empty icon and the character's picture take turns: when one is switched on, the other is
    // off.
    if (emptyIconImage) emptyIconImage->GetObject().SetActive(!sprite);
  };
  load.Stop();
  // Nothing is loaded without a character; the empty icon appears at once.
  if (!character) return show({});
  ShownPictures::Load(load, this, "icon " + std::to_string(character->CharacterMstId()),
                      CharacterAssetLoader::LoadCharacterIconSprite(character), show);
}

}  // namespace Varek::View::Chat
