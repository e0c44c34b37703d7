#pragma once
#include "game/event_handler/item/ItemEvents.h"
#include "game/model/item/BoostItemModel.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::View::QuestOutBattle {

// Opens the choice of boosts.
class QuestBoostButton : public ClickButton<&IQuestBoostButtonEventHandler::OnClickQuestBoostButton> {
 public:
  void SetGrayout(bool flag) { grayoutImage->GetObject().SetActive(flag); }

 private:
  WIRED(Image, grayoutImage);
};

// The minutes and seconds that are left of a boost. It goes on counting after its screen has waited below another.
class QuestBoostTimer : public Component {
 public:
  static constexpr const char* notBoostText = "--:--";

  // Both end the countdown before.
  void Start(double seconds, Callback<> onEnd);
  void Reset();

  void SetRemainTime(double seconds);

 protected:
  void OnEnable() override;

 private:
  Routine CountDown();

  WIRED(Image, activeImage);
  WIRED(Text, timeText);

  std::optional<double> end;  // on the real clock
  Callback<> finish;
  TaskHandle counting;
};

// The header's entry while boosts run: a timer for each of the three things that they raise.
class QuestBoostxNButtonView : public Component {
 public:
  using Boost = Ptr<BoostItemModel>;

  void SetView(const Boost& expBoostItemModel, const Boost& goldBoostItemModel, const Boost& dropBoostItemModel);
  static void FisnishCountDownCallback(const Boost& boostItemModel);

 private:
  WIRED(QuestBoostButton, button);
  WIRED(Text, rateText);
  WIRED(QuestBoostTimer, expBoost);
  WIRED(QuestBoostTimer, goldBoost);
  WIRED(QuestBoostTimer, dropBoost);
};

}  // namespace Varek::View::QuestOutBattle
