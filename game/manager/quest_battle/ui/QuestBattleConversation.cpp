/*
 * Plays a queue of talk lines in one routine, and shows chat messages apart from it.
 * ConversationViewStart appends to talkData and starts ConversationViewPlay unless it is running.
 * The routine takes the line at conversationNowViewNum, which only goes up, and shows it in a
 * popup or as a still. The same index, with an offset for a resumed battle, tells callers how far
 * the talk has come.
 */
#include "game/manager/quest_battle/ui/QuestBattleConversation.h"

#include "engine/core/Time.h"
#include "game/manager/voice/CharacterVoiceManager.h"
#include "game/model/quest_battle/QuestBattleMemberModel.h"
#include "game/util/PlayerText.h"
#include "game/util/Shortened.h"

namespace Varek::Manager::QuestBattle {

using Model::QuestBattle::ConversationThumb;
using Model::QuestBattle::QuestBossStoryMstModelRepository;

namespace {
constexpr float Tick = 0.25f, VoiceDelay = 0.1f;
constexpr int LongestChatLine = 19;
}  // namespace

void QuestBattleConversation::ConversationViewStart(const std::vector<Line>& lines,
                                                    const std::map<std::string, SpritePtr>& portraits) {
  for (const Line& line : lines) {
    const auto portrait = portraits.find(line->thumbResourceName);
    talkData.push_back({line, portrait == portraits.end() ? nullptr : portrait->second});
  }
  // Counts the whole queue, talks that were played before included, just as the index does.
  conversationCount = static_cast<int>(talkData.size());
  isEndConversation = false;
  if (!ConversationPlay.IsRunning()) ConversationPlay = StartTask(ConversationViewPlay(Tick));
}

Routine QuestBattleConversation::ConversationViewPlay(float waitTime) {
  co_await Seconds(waitTime);
  while (true) {
    const bool isSameSpeaker = IsSameSpeaker();
    // This also closes the last popup at the end of the queue, since IsSameSpeaker is false when
    // no line is left.
    if (createdStoryPopup && !isSameSpeaker) std::exchange(createdStoryPopup, {})->Close();
    if (!HasLinesLeft()) break;

    // A copy, because ConversationViewStart may run during an await and make talkData move its
    // elements.
    const Talk talk = talkData[conversationNowViewNum];
    if (isSameSpeaker) {
      createdStoryPopup->SetText(talk.line->storyText);
    } else if (talk.line.ThumbPosition() == ConversationThumb::PlayAnimationEffect) {
      ShowStill(talk.line);
    } else if (talk.line.ThumbPosition() == ConversationThumb::WaitAnimationEffectEnd) {
      co_await Seconds(VoiceDelay);
    } else {
      ShowPopup(talk);
    }
    CharacterVoiceManager::PlayBossStory(talk.line);
    conversationNowViewNum++;
    // Rounds the time up to whole ticks and adds one: 1100 ms gives ceil(4.4) + 1 = 6 ticks, or
    // 1.5 seconds. A time of 0 or less still gives one tick.
    const double ticks = std::ceil(std::max(talk.line->storyViewTime, 0) / 1000.0 / waitTime) + 1;
    co_await Seconds(ticks * waitTime);
  }
  isEndConversation = true;
}

bool QuestBattleConversation::IsSameSpeaker() const {
  // An open popup means that the line before was shown in it, so the index minus 1 is valid below.
  // Two lines without a portrait count as one speaker if their positions match.
  if (!createdStoryPopup || !HasLinesLeft()) return false;
  const Talk &last = talkData[conversationNowViewNum - 1], &next = talkData[conversationNowViewNum];
  return last.portrait == next.portrait && last.line.ThumbPosition() == next.line.ThumbPosition();
}

void QuestBattleConversation::ShowPopup(const Talk& talk) {
  const auto& templates = *labels->uiResourceManager;
  Ref<View::QuestBattle::QuestConversationView> original = templates.storyTalk[talk.line->thumbPosition > 1];
  if (labels->questType == QuestType::Pelq) original = templates.pelqStoryTalk;
  createdStoryPopup = labels->Show(original);
  createdStoryPopup->SetText(talk.line->storyText);
  if (talk.portrait) createdStoryPopup->CharacterIcon()->SetOverrideSprite(talk.portrait);
}

void QuestBattleConversation::ShowStill(const Line& line) {
  const auto animator = labels->Show(labels->uiResourceManager->bossScenarioStillEffect)->GetComponent<Animator>();
  // For a still, storyText names the animator's state and isn't shown as text.
  animator->Play(line->storyText);
  StartTask(EndAnimationEffect(animator, line->storyViewTime / 1000.0));
}

Routine QuestBattleConversation::EndAnimationEffect(Ref<Animator> animator, double longest) {
  const double end = Time::UnscaledNow() + longest;
  // Whichever comes first, the end of the animation or of the line's time, removes the still. The
  // talk doesn't wait for this routine.
  co_await Until([&] { return animator->CurrentState().normalizedTime >= 1 || Time::UnscaledNow() >= end; });
  animator->GetObject().Destroy();
}

bool QuestBattleConversation::ConversationPlayingCheckDivide(int divideStoryNo) const {
  return ConversationPlayingCheck() && conversationNowViewNum + addResumeConversationCount < divideStoryNo;
}

// Needs conversationCount to be set before. If the stage has 10 lines and 4 are left to play, the
// offset is 6, and after 2 of those ConversationPlayingCheckDivide compares 8.
void QuestBattleConversation::SetAddResumeConversationCount(int questStageMstId) {
  const int all = static_cast<int>(QuestBossStoryMstModelRepository::GetByQuestStageMstId(questStageMstId).size());
  if (all != conversationCount) addResumeConversationCount = all - conversationCount;
}

void QuestBattleConversation::SetConversationCount(int questWaveMstId) {
  // A count that is already there stands. One set here makes ConversationPlayingCheck true before
  // the talk has begun.
  if (conversationCount >= 1) return;
  conversationCount =
      static_cast<int>(QuestBossStoryMstModelRepository::GetByQuestBossWaveMstId(questWaveMstId).size());
}

void QuestBattleConversation::ViewChatTextInTextLine(int userId, const std::string& text) {
  if (!chatTextScrollPos->GetObject().IsActive()) return;
  if (battleChatTextShow) battleChatTextShow->AnimatorClear();
  const auto member = Model::QuestBattle::QuestBattleMemberModelRepository::FindByUserIdAndSide(userId, SideType::Lhs);
  if (!member) return;
  if (battleChatTextShow) battleChatTextShow->GetObject().Destroy();
  battleChatTextShow = Instantiate(labels->uiResourceManager->chatTextScroll, &chatTextScrollPos->GetObject());
  battleChatTextShow->SetText(WithoutEffect(member->name) + ":" +
                              Util::Shortened(text, LongestChatLine, LongestChatLine, ".."));
}

}  // namespace Varek::Manager::QuestBattle
