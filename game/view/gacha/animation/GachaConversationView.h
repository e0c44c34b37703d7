#pragma once
#include "common/manager/sound/SoundPlayData.h"
#include "game/model/gacha/GachaMstModel.h"
#include "game/view/common/button/EventButtons.h"
#include "game/view/gacha/recycle/RecycleGachaBalloonView.h"

namespace Varek::Model::Gacha {
class GachaMstContainer;
}
namespace Varek::Net::Http::Gacha {
struct GachaExecRes;
struct RecycleGachaExecRes;
}  // namespace Varek::Net::Http::Gacha

namespace Varek::View::Gacha {

class GachaConversationSkipButton : public ClickButton<&IGachaEventHandler::OnGachaConversationSkipButtonClick> {};

// The navigators talk while a draw is presented: one line at a time, with its voice. The answer to the draw says which
// talk it is, and the presentation's clips call for each line.
class GachaConversation : public Component {
 public:
  using GachaMstContainer = Model::Gacha::GachaMstContainer;
  using Serif = Model::Gacha::GachaSerifMstModel;
  using BalloonPosition = Gacha::BalloonPosition;
  static constexpr int rightCharacterCode = 1, leftCharacterCode = 2;  // any other stands in the middle
  static constexpr int upSerifCode = 1;

  void Init(const GachaMstContainer& gachaMstContainer, int serifType);
  void Next();  // after the last line the talk ends
  virtual void End() = 0;
  void StopCurrentVoice();
  virtual BalloonPosition GetPosition(const Serif& serif) const = 0;

 protected:
  static std::vector<Serif> SerifsOf(const GachaMstContainer& gachaMstContainer, int serifType);  // in their order
  static void Close(GachaBalloonView& balloon);
  virtual void Say(const Serif& serif) = 0;
  void SayIn(GachaBalloonView& balloon, const Serif& serif);

  std::vector<Serif> serifList;

 private:
  size_t currentIndex = 0;
  std::optional<SoundPlayData> currentVoice;
};

// Beside the machine that recycles. There they also ask for a pull, and for another one, as often as it takes.
class RecycleGachaConversationView : public GachaConversation {
 public:
  static constexpr int waitingPullActionSerifType = 15, oneMoreTimeSerifType = 9;

  void SetUI(const Net::Http::Gacha::RecycleGachaExecRes& answer, const GachaMstContainer& gachaMstContainer);
  void End() override;
  void PlayWaitingPullActionSerif();
  void NextOneMoreTimeSerif();
  BalloonPosition GetPosition(const Serif& serif) const override;

  Ref<RecycleGachaBalloonView> UpperBalloonView() const { return upperBalloonView; }
  Ref<RecycleGachaBalloonView> DownBalloonView() const { return downBalloonView; }

 private:
  void Say(const Serif& serif) override;

  WIRED(RecycleGachaBalloonView, upperBalloonView);
  WIRED(RecycleGachaBalloonView, downBalloonView);
  Serif waitPullActionSerif;
  std::vector<Serif> oneMoreTimeSerifList;
  size_t currentOneMoreTimeIndex = 0;
};

class GachaConversationView : public GachaConversation {
 public:
  void SetUI(const Net::Http::Gacha::GachaExecRes& answer, const GachaMstContainer& gachaMstContainer);
  void End() override;
  BalloonPosition GetPosition(const Serif& serif) const override;

  // A touch anywhere skips the talk, while this is switched on.
  void SetConversationSkipSurface(bool enable) { conversationSkipSurface->GetObject().SetActive(enable); }
  void OnGachaConversationEnd();

  Ref<Gacha::RecycleGachaConversationView> RecycleGachaConversationView() const { return recycleGachaConversationView; }

 private:
  void Say(const Serif& serif) override { SayIn(*view, serif); }

  WIRED(GachaConversationSkipButton, conversationSkipSurface);
  WIRED(GachaBalloonView, view);
  WIRED(Gacha::RecycleGachaConversationView, recycleGachaConversationView);
};

}  // namespace Varek::View::Gacha

namespace Varek {
using View::Gacha::GachaConversationView;
using View::Gacha::RecycleGachaConversationView;
}  // namespace Varek
