/*
 * Declares the footer of the material selection and the small parts it is made of. The footer has
 * two faces, one for merges and one for limit breaks, and the Initialize method called decides
 * which is shown. After that the caller passes in preview data, money and medals as the selection
 * changes, and can read the resulting levels back from the footer.
 */
#pragma once
#include "engine/ui/CanvasGroup.h"
#include "game/event_handler/card/MaterialEvents.h"
#include "game/view/card_merge/MergePreviewParts.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::View::CardMerge {

// The template argument of each of these buttons names the handler method that its click is meant
// for.
class CardMaterialRecommendButton : public ClickButton<&ICardMaterialSelectionEventHandler::OnRecommend> {};
class CardMaterialResetButton : public ClickButton<&ICardMaterialSelectionEventHandler::OnReset> {};
class CardMergeSelectCompleteButton : public ClickButton<&ICardMergeSelectCompleteEventHandler::OnComplete> {};

class MoneyExperienceParts : public Component {
 public:
  // Plain numbers from 1 on.
  void SetMoneyValueText(int costMoneyValueNum) { Show(*costMoneyValue, costMoneyValueNum); }
  void SetExperienceValueText(int experienceValueNum) { Show(*experienceValue, experienceValueNum); }

  // Public because the footer sets both values directly. That way it can show a cost of 0, which
  // Show would turn down.
  WIRED(Card::ExperienceValue, experienceValue);
  WIRED(Card::CostMoneyValue, costMoneyValue);

 private:
  // A number below 1 is logged, and the text keeps what it had.
  static void Show(Text& text, int number);
};

class FooterLimitBreakParts : public Component {
 public:
  void Initialize(int costGold, int limitBreakCount);

 private:
  WIRED_LIST(Image, limitBreakOnIcons, 4);
  WIRED(Card::CostMoneyValue, costMoneyValue);
};

// Shows what the chosen materials would bring and cost. The details of a merge fold out, and the list above gives way.
class MaterialSelectionFooterParts : public Component {
 public:
  // The order matters: the value of a page is its index into detailHeights, so a page moved or
  // inserted here needs the same change there.
  enum class PageType { MergeWeapon, MergeProtector, MergeArt, LimitBreakWeapon, LimitBreakArt, NightmareSearch };

  // The list stretches, and ends above the closed footer.
  void SetScrollView(Ref<SceneObject> list) { scrollView = std::move(list); }
  void InitializeForCardMerge(PageType page);
  // Sets the page to LimitBreakWeapon itself, and leaves the fold of the details as it is.
  void InitializeForLimitBreak(int costGold, int limitBreakCount);
  void InitializeMaterialSelectionDetailView();                  // closed, at once
  void OnMaterialSelectionDetailView(bool isMaterialSelection);  // ignored while the details move

  // Keeps a copy of the preview, which the GetAfter methods read. Until the first call they answer
  // from a default model.
  void SetPreMergeData(const CardModel& baseCardModel, const CardPreMergeDataModel& preMergeDataModel);
  void SetMoneyValueText(int money) { moneyExperienceParts->costMoneyValue->SetMoneyValueView(money); }
  void SetMedalCountValueText(int medal);
  void SetCardMergeButton(bool isSetCardMerge) { cardMergeButton->SetInteractable(isSetCardMerge); }
  // True shows the button that opens the details, false the one that closes them.
  void SetCardConfirmOnButton(bool isConfirm);
  void SetMaterialCountValueText(int materialSelectCountValue, int materialSelectCountMaxValue) {}

  // As last shown.
  int GetAfterLevel() const { return shown.level; }
  int GetAfterQuestSkillLevel() const { return shown.questSkillLevel; }
  int GetAfterFrontSkillLevel() const { return shown.frontSkillLevel; }
  int GetAfterAutoSkillLevel() const { return shown.autoSkillLevel; }
  int GetAfterProtectorSkillLevel() const { return shown.protectorSkillLevel; }

 protected:
  void OnCreate() override;

 private:
  void SetLimitBreakParts(bool isLimitBreakType);
  // Takes 0 for closed and 1 for open, and may be called with any share between.
  void ShowDetails(float share);

  WIRED(Image, commonBackgroundShade);
  WIRED(MergePreviewParts, optionParts);
  WIRED(MoneyExperienceParts, moneyExperienceParts);
  WIRED(FooterLimitBreakParts, footerLimitBreakParts);
  WIRED(Card::MedalValue, medalValue);
  WIRED(Button, confirmOnButton);
  WIRED(Button, confirmOffButton);
  WIRED(CardMaterialResetButton, resetButton);
  WIRED(CardMaterialRecommendButton, recommendButton);
  WIRED(CardMergeSelectCompleteButton, cardMergeButton);
  WIRED_AS(CanvasGroup, optionGroup, "optionParts");
  WIRED_AS(CanvasGroup, medalValueParts, "medalValue");
  // A page past the end of this list gets a height of 0, so its details fade without the footer
  // growing.
  AUTHORED(std::vector<float>, detailHeights);  // by PageType

  Ref<SceneObject> scrollView;
  PageType pageType{};
  CardPreMergeDataModel shown;
  // ShowDetails takes the next change from this, so closing removes exactly what was added, even
  // if the page has changed since.
  float detailHeight = 0;  // as it is now
  bool isShowOption = false, isMedalView = false;
  Tween changeMaterialSelectionDetailTweener, medalAnimationTweener;
};

}  // namespace Varek::View::CardMerge

namespace Varek {
using View::CardMerge::FooterLimitBreakParts;
using View::CardMerge::MaterialSelectionFooterParts;
}  // namespace Varek
