/*
 * Declares the rows of a chat and the pieces they are made of. BaseChatPartsView holds two bubbles
 * and a stamp, shows one of them for the type of the message, and puts the time beside it. The
 * rows for own and others' messages go through its ShowMessage, and the latter add the sender. A
 * bubble knows only its words and its size, and the row chooses what it gets.
 */
#pragma once
#include "engine/core/scene/WiredOptional.h"
#include "framework/chat/ChatRecords.h"
#include "game/event_handler/chat/INormalChatEventHandler.h"
#include "game/model/card/CardMstModel.h"
#include "game/model/character/CharacterModel.h"
#include "game/model/chat/ChatStampMstModel.h"
#include "game/view/common/PictureLoad.h"
#include "game/view/common/button/BaseButton.h"

// What the messages of a room are shown with. Rows are used again for others.
namespace Varek::View::Chat {

using Model::Card::CardMstModel;
using Model::Character::CharacterModel;

// Is as large as its words.
class ChatBubble : public Component {
 public:
  void Show(const std::string& text);
  Vector2 SizeFor(const std::string& text) const;
  // Does nothing in a bubble that has no pinImage; SetCardImage does the same without a cardImage.
  void SetPin(bool isShown);
  void SetCardImage(const SpritePtr& sprite);
  void SetBack(const SpritePtr& sprite) { back->SetSprite(sprite); }

 private:
  WIRED_SELF(Image, back);
  WIRED(Text, messageValueText);
  WIRED_OPTIONAL(Image, pinImage);
  WIRED_OPTIONAL(Image, cardImage);
  AUTHORED(float, mostWidth, 420.0f);  // of the words
  AUTHORED(float, airX, 36.0f);        // on both sides together
  AUTHORED(float, airY, 24.0f);
  // Counts for the whole bubble, air included: with 60 here, words of 20 + 24 = 44 still give 60.
  AUTHORED(float, leastHeight, 0.0f);
};

// What own and others' messages have in common. It can also measure a message with HeightFor,
// which changes nothing in the row.
class BaseChatPartsView : public Component {
 public:
  // It is 0 until ShowMessage has run, and afterwards the id of the message shown last.
  int MessageId() const { return messageId; }
  void SetMessageText(int messageType, const ChatStampMstModel& stampModel, const std::string& messageValueString);
  void SetLastUpdateTime(DateTime time);  // as the server sends it
  void SetCardImage(const SpritePtr& sprite) { highRarityCardMessageParts->SetCardImage(sprite); }
  float HeightFor(const Message& message) const;  // of a row with this message

 protected:
  // Init of the derived rows must come through here, as this sets every part that a former message
  // may have left.
  void ShowMessage(const Message& message, const ChatStampMstModel& stampModel, const CardMstModel& cardMstModel);

 private:
  void PlaceTimeBeside(const Component& body);

  WIRED(ChatBubble, messageParts);
  WIRED(ChatBubble, highRarityCardMessageParts);
  WIRED(Image, stampImage);
  WIRED(Text, updateTimeValueText);
  AUTHORED(float, airAround, 16.0f);  // what the row is higher than its message
  // One for each picture place, so that stopping the stamp's load leaves the card's alone.
  PictureLoad stampLoad, cardLoad;
  int messageId{};
};

// Has no name, face or report button, so the common part is all it fills.
class MyChatPartsView : public BaseChatPartsView {
 public:
  void Init(const Message& message, const ChatStampMstModel& stampModel, const CardMstModel& cardMstModel) {
    ShowMessage(message, stampModel, cardMstModel);
  }
};

// Adds the sender's name and face, and keeps the message so that it can be reported.
class OtherChatPartsView : public BaseChatPartsView {
 public:
  void Init(const Message& message, const ChatStampMstModel& stampModel, const Ptr<CharacterModel>& characterModel,
            const std::string& userName, const CardMstModel& cardMstModel);
  void SetUserName(const std::string& name);
  void SetImage(const SpritePtr& sprite);
  void OpenContract();  // to report the message

 private:
  void OnCreate() override;

  WIRED(Image, userMemberImage);
  WIRED(Text, userNameText);
  WIRED(Button, contractButton);
  PictureLoad memberLoad;
  Message message;
};

class DateChatPartsView : public Component {
 public:
  void SetLastUpdateDate(DateTime date);

 private:
  WIRED(Text, updateDateValueText);
};

// A member's job. Holding it leads to their profile.
class ChatCharacterParts
    : public BaseButton<EventHandler::Chat::INormalChatEventHandler, EventHandler::Chat::INormalChatEventHandler> {
 public:
  void InitializeForList(const Ptr<CharacterModel>& characterModel, int userId);
  void SetImage(const Ptr<CharacterModel>& characterModel);
  // Needs a character given to InitializeForList before, since the pointer is followed without a
  // test.
  int CharacterMstId() const { return characterModel->CharacterMstId(); }

 private:
  // Sends the user and not the character, as two members may have the same character.
  void ExecutePress(EventHandler::Chat::INormalChatEventHandler& controller) override {
    controller.OnPressCharacter(userId);
  }

  WIRED(Image, CharacterImage);
  WIRED(Image, emptyIconImage);
  Ptr<CharacterModel> characterModel;
  PictureLoad load;
  int userId{};
};

}  // namespace Varek::View::Chat
