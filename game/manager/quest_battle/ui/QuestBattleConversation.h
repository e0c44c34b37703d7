#pragma once
#include "game/manager/quest_battle/ui/QuestBattleLabels.h"
#include "game/model/quest_battle/QuestBossStoryMstModel.h"

namespace Varek::Manager::QuestBattle {

// Plays a boss's talk line by line, and shows the latest line of the party's chat.
class QuestBattleConversation : public Component {
 public:
  using Line = Model::QuestBattle::QuestBossStoryMstModel;

  Ref<QuestBattleLabels> labels;  // has the templates

  // Lines that come while others are played follow those.
  void ConversationViewStart(const std::vector<Line>& lines, const std::map<std::string, SpritePtr>& portraits);
  bool ConversationPlayingCheck() const { return conversationCount >= 1 && !isEndConversation; }
  bool ConversationPlayingCheckDivide(int divideStoryNo) const;
  int ConversationPlayingNum() const { return conversationNowViewNum; }
  bool HasLinesLeft() const { return conversationNowViewNum < std::ssize(talkData); }
  // Counts the lines that were played before the player came back into the battle.
  void SetAddResumeConversationCount(int questStageMstId);
  void SetConversationCount(int questWaveMstId);  // of a talk that is still to begin

  void ShowChatTextInTextLine() { chatTextScrollPos->GetObject().SetActive(true); }
  void ViewChatTextInTextLine(int userId, const std::string& text);

 private:
  struct Talk {
    Line line;
    SpritePtr portrait;  // may be none
  };

  WIRED(CanvasGroup, chatTextScrollPos);
  std::vector<Talk> talkData;
  int conversationCount{}, conversationNowViewNum{}, addResumeConversationCount{};
  bool isEndConversation{};
  Ref<View::QuestBattle::QuestConversationView> createdStoryPopup;
  Ref<View::GvgBattle::GvgBattleChatTextShow> battleChatTextShow;
  TaskHandle ConversationPlay;

  Routine ConversationViewPlay(float waitTime);
  bool IsSameSpeaker() const;
  void ShowPopup(const Talk& talk);
  void ShowStill(const Line& line);
  static Routine EndAnimationEffect(Ref<Animator> animator, double longest);
};

}  // namespace Varek::Manager::QuestBattle
