#pragma once
#include "common/core/TimedObjects.h"
#include "engine/motion/Animator.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/view/clean/CleanButtons.h"
#include "game/view/quest_result/QuestResultEffectViews.h"

namespace Varek::Data::Clean {
struct CleaningResultData;
}
namespace Varek::Model::User {
class UserModel;
}

namespace Varek::View::Clean {

// One of the last seconds.
class CleanCountDownView : public Component {
 public:
  Ref<Image> Number() const { return number; }

 private:
  WIRED(Image, number);
  WIRED_SELF(Animator, animator);
  WIRED_SELF(DieByTime, end);
};

// What an enemy has given, as it floats away.
class CleanGetPointView : public Component {
 public:
  Ref<Text> Point() const { return point; }

 private:
  WIRED(Text, point);
  WIRED_SELF(Animator, animator);
  WIRED_SELF(DieByTime, end);
};

// The player's new rank, and the limits that it has raised.
class CleanResultEffectView : public Component {
 public:
  void OnStartEffect(const Model::User::UserModel& beforeUserModel, const Data::Clean::CleaningResultData& result);

 private:
  WIRED_SELF(Animator, newEffectMove);
  WIRED(Image, raysImage);
  WIRED(Text, headerView);
  WIRED(QuestResult::QuestResultRankUpUserStatusParts, rankUpStatusParts);
  WIRED(RankupResultEndButton, effectQuestNewEffectCloseButton);
};

}  // namespace Varek::View::Clean
