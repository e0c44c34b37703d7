#pragma once
#include "common/core/TimedObjects.h"
#include "engine/motion/Animator.h"
#include "engine/ui/Image.h"
#include "game/view/common/text/HyphenationTextComponent.h"

// Small things that the display of a quest battle says.
namespace Varek::View::QuestBattle {

// The chests that the party has gained.
class QuestBattleRewardListView : public Component {
 public:
  void updateRewardCount(int gold, int silver, int bronze);

 private:
  WIRED(Text, reward1Text);
  WIRED(Text, reward2Text);
  WIRED(Text, reward3Text);
};

// A line of a boss's talk, with the speaker's portrait.
class QuestConversationView : public Component {
 public:
  Ref<Image> CharacterIcon() const { return characterIcon; }
  void SetText(const std::string& str) { conversation->SetText(str); }
  void Close();  // it fades and removes itself

 private:
  WIRED(Image, characterIcon);
  WIRED(HyphenationTextComponent, conversation);
  WIRED_SELF(Animator, animator);
};

// A message that ends by itself.
class QuestContinueResultMessageView : public Component {
 public:
  Ref<Text> Message() const { return message; }

 private:
  WIRED(Text, message);
  WIRED_SELF(DieByTime, end);
};

}  // namespace Varek::View::QuestBattle
