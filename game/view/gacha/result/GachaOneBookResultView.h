#pragma once
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/event_handler/gacha/IGachaEventHandler.h"
#include "game/model/gacha/GachaBonusMstModels.h"
#include "game/model/gacha/GachaMstModel.h"
#include "game/view/common/button/EventButtons.h"

namespace Varek::View::Gacha {

// A line of a result: what the player got, and how much of it. Others show the contents of bonuses with its words.
class GachaItemResultView : public Component {
 public:
  using Details = std::vector<Ptr<const IGachaBonusDetailCommonMstModel>>;
  static constexpr float oneGachaBonusHeight = 30;

  void SetUI(const IGachaBonusDetailCommonMstModel& detail) {
    SetCommonUI(detail.ObjectType(), detail.ObjectId(), detail.Num());
  }
  void SetStepupUI(const GachaStepupBonusMstModel& bonus) {
    SetCommonUI(bonus->objectType, bonus->objectId, bonus->num);
  }
  void SetCommonUI(int objectType, int objectId, int num);
  void SetTreasureBoxUI(const std::string& name);
  void SetBorder();
  void SetBackground(bool isShown) { resultTextBackgroundImage->SetEnabled(isShown); }

  static std::string GetResultTextByItemType(int itemType);
  // "You got 1,500 × medal." for one thing of a bonus, which may have a name of its own.
  static std::string ItemResultView(int num, int objectType, int objectId, const std::string& name);
  // What is in a set, a line for each thing.
  static std::string TreasureBoxContents(const Details& details);

 private:
  WIRED_SELF(Image, resultTextBackgroundImage);
  WIRED(Text, resultText);
  AUTHORED(float, border, 5);
};

// What the player is done with depends on the panel: OnConfirm names it.
class GachaResultConfirmButton : public BaseButton<IGachaEventHandler> {
 public:
  void (IGachaEventHandler::*event)() = &IGachaEventHandler::OnGachaOneBookResultConfirmClick;

 private:
  void Execute(IGachaEventHandler& controller) override { (controller.*event)(); }
};

// Throws away the cards of a new player's draw and draws again.
class QuarnGachaRerollButton : public ClickButton<&IGachaEventHandler::OnQuarnGacheRerollButtonClick> {};

// They come up when the player has just confirmed the last card, and wait for another tap than that one. Where there
// are two, they lie lower, where nobody taps on by rhythm.
struct GachaResultButtons : Component {
  WIRED(QuarnGachaRerollButton, rerollButton);
  WIRED(GachaResultConfirmButton, okButton);

 private:
  void OnEnable() override { StartTask(AllowLater()); }
  Routine AllowLater();
};

// The panel that says what a draw brought: the card under a single book, and the bonuses. Each time it is shown it
// begins without lines.
class GachaOneBookResultView : public Component {
 public:
  using Bonuses = GachaItemResultView::Details;
  using StepupBonuses = std::vector<GachaStepupBonusMstModel>;

  // A repeated bonus of several things is named as a whole; an empty name adds no line.
  void SetUI(const Bonuses& bonusList, const std::string& bonusRepeatTreasureBoxName, bool isOneGacha);
  void SetStepupUI(const StepupBonuses& bonusList, const std::string& bonusRepeatTreasureBoxName,
                   const Ptr<const IGachaBonusDetailCommonMstModel>& limitReachedBonusDetail, bool isOneGacha);
  void SetUIWithBorder(const Bonuses& bonusList, const std::string& bonusRepeatTreasureBoxName);  // if there are any
  void SetStepupUIWithBorder(const StepupBonuses& bonusList, const std::string& bonusRepeatTreasureBoxName,
                             const Ptr<const IGachaBonusDetailCommonMstModel>& limitReachedBonusDetail);
  void SetOneBookResultUI(const std::string& cardName);  // after the bonuses, which then stand above it
  void SetCampaignUI() { christmasGachaResultPrefab->SetActive(true); }
  void OnConfirm(void (IGachaEventHandler::*event)()) { buttons->okButton->event = event; }
  void EnableOkButton() { buttons->GetObject().SetActive(true); }
  void DisableOkButton() { buttons->GetObject().SetActive(false); }
  void ShowRerollButton(bool isShown);

 protected:
  void OnDisable() override;

 private:
  Ref<GachaItemResultView> AddRow(bool hasBackground);

  WIRED(Text, cardNameText);
  WIRED(SceneObject, parent);
  WIRED_TEMPLATE(GachaItemResultView, gachaItemResultViewPrefab);
  WIRED(SceneObject, christmasGachaResultPrefab);
  WIRED(GachaResultButtons, buttons);
  std::vector<Ref<GachaItemResultView>> gachaItemResultViewList;
};

}  // namespace Varek::View::Gacha

namespace Varek {
using View::Gacha::GachaItemResultView;
using View::Gacha::GachaOneBookResultView;
using View::Gacha::QuarnGachaRerollButton;
}  // namespace Varek
