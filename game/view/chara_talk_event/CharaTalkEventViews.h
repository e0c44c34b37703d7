#pragma once
#include "engine/ui/Image.h"
#include "engine/ui/control/ListView.h"
#include "game/manager/novel/DialogueAssets.h"
#include "game/view/chara_talk_event/CharaTalkEventButton.h"
#include "game/view/novel/NovelTalkTextView.h"

// The parts of a talk with a character.

namespace Varek::View::CharaTalkEvent {

using Talk = ICharaTalkEventEventHandler;

// The speaker's name plate, still without the name; none for one who has none.
SpritePtr GetCharaNameSpriteById(int charaId);

class CharaTalkEventMoveNextButton : public ClickButton<&Talk::OnClickMoveNextButton> {};
class CharaTalkEventLogButton : public CharaTalkEventClickButton<&Talk::OnClickLogButton, SECueName::Popup> {};
class CharaTalkEventLogCloseButton : public CharaTalkEventClickButton<&Talk::OnClickLogCloseButton, SECueName::Cancel> {
};

class CharaTalkEventSelectCommandButton : public CharaTalkEventButtonSE<Talk, SECueName::Decision> {
 public:
  int nextSenarioIndex{};  // the number of the row to which it leads

 private:
  void Tell(Talk& controller) override { controller.OnClickSelectCommandButton(id, nextSenarioIndex); }

  AUTHORED(int, id, 1);
};

class CharaTalkEventSelectCommandView : public Component {
 public:
  void SetCommandText(const std::string& text01, const std::string& text02, int nextScenarioIndex01,
                      int nextScenarioIndex02);

 private:
  WIRED(CharaTalkEventSelectCommandButton, button01);
  WIRED(CharaTalkEventSelectCommandButton, button02);
};

// The panel with the line and its speaker.
class CharaTalkEventStoryPartsView : public Component {
 public:
  // A row without a text leaves it as it is.
  void SetTalkEventStoryParts(const TalkEventStoryMstModel& data, SpritePtr charaNameSprite);
  bool IsPlayingText() const { return mainStoryText->IsPlaying(); }
  void FlushPlayingTextIfNeed() { mainStoryText->ImmediateVisible(); }

 private:
  WIRED(Novel::NovelTalkTextView, mainStoryText);
  WIRED(SceneObject, touchIcon);
  WIRED(Image, speakerNameImage);
  WIRED(Text, speakerNameText);
};

// A figure. An emotion or a position that it doesn't have counts as none.
class CharaTalkEventParsonObjView : public Component {
 public:
  // Without a sprite the picture stays.
  void SetEmotionMangaicon(int emotionNo, int reactionNo, int speedId, int startPosNo, int endPosNo, SpritePtr sprite);
  void CommonCharaZoomProcess(size_t valueId, float speed);
  void MoveToRightOutScreen(float speed);
  void InitializeZeravaBro(SpritePtr sprite);

 private:
  void SetPicture(SpritePtr sprite);
  void SetEmotion(int emotionNo);
  void React(CharaTalkEventDefineClass::ReactionType reaction, float duration);
  void Jump(float duration);

  WIRED(Image, charaImage);
  WIRED(Image, emotionImage);
  AUTHORED(std::vector<std::string>, emotionIconSprites);
  AUTHORED(std::vector<Vector2>, emotionIconPos);
  AUTHORED(std::vector<Vector2>, charaPosGuidline);
  AUTHORED(std::vector<float>, zoomScale);  // by reaction, like the next
  AUTHORED(std::vector<float>, scaleMoveY);
};

// The title that a talk has brought.
class CharaTalkEventTitleView : public Component {
 public:
  WIRED(Image, titleImage);
  WIRED(Text, getTitleText);
};

class CharaTalkEventLogVoicePlayButton : public BaseButton<Talk> {
 public:
  void SetData(const TalkEventStoryMstModel& row) { storyMstModel = row; }

 private:
  void Execute(Talk& controller) override { controller.OnLogVoicePlayButton(storyMstModel); }

  TalkEventStoryMstModel storyMstModel;
};

class CharaTalkEventLogTextView : public Component {
 public:
  static std::string GetLogText(const TalkEventStoryMstModel& storyMstModel);
  void SetData(const TalkEventStoryMstModel& storyMstModel, SpritePtr iconSprite, SpritePtr charaNameSprite);
  float GetLogTextPreferredHeight(const TalkEventStoryMstModel& storyMstModel);

 private:
  WIRED(Image, logBackImage);
  WIRED(Image, logIcon);
  WIRED(Image, speakerNameImage);
  WIRED(Text, speakerNameText);
  WIRED(Text, logText);
  WIRED(CharaTalkEventLogVoicePlayButton, voicePlayButton);
  AUTHORED(std::vector<std::string>, logBackSprites);  // of characters, of the player
  AUTHORED(std::string, otherIconSprite);
};

// The lines and answers so far; it opens at the newest.
class CharaTalkEventLogWindowView : public Component {
 public:
  void SetLogIconDictionary(const Manager::Novel::SpriteTable& dic) { iconSpriteDic = dic; }
  void AddLog(const TalkEventStoryMstModel& storyMstModel) { storyMstModelList.push_back(storyMstModel); }
  void SetVisible(bool isSet);

 private:
  SpritePtr GetLogIconSprite(const TalkEventStoryMstModel& row) const;

  WIRED(ListView, scroller);
  WIRED(CharaTalkEventLogCloseButton, logCloseButton);
  WIRED_TEMPLATE(CharaTalkEventLogTextView, cellTemplate);
  std::vector<TalkEventStoryMstModel> storyMstModelList;
  Manager::Novel::SpriteTable iconSpriteDic;
};

}  // namespace Varek::View::CharaTalkEvent
