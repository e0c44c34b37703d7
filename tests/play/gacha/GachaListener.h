/*
 * Records which gacha callback arrived last, so that a test can tap a control and compare the name
 * it finds with the one it expects. The handlers here do nothing except pass their own name to
 * Note, which overwrites one string; arguments are dropped, and neither a count nor a history is
 * kept. A derived listener that overrides a handler replaces the recording too, unless it calls
 * Note itself.
 */
#pragma once
#include "game/event_handler/gacha/IGachaEventHandler.h"
#include "tests/play/PlayFixture.h"

namespace Play {

// Stands in for the gacha's screen, and remembers what it was told last. Put it on the current screen:
//
//   const auto listener = BaseController::Instance()->GetObject().AddComponent<GachaListener>();
struct GachaListener : Component, IGachaEventHandler {
  // Empty until the first event. Nothing here clears it, so when a test expects the same name
  // twice in a row, the second comparison also holds if the second tap did nothing.
  std::string last;
  // Copies the text, so the pointer need not outlive the call, but it must not be null. The names
  // are typed by hand: whoever renames a handler has to change its string and the tests that
  // compare it, since the compiler checks only the override.
  void Note(const char* event) { last = event; }

  void OnGachaBannerClick(Ref<View::Gacha::GachaBannerView>) override { Note("OnGachaBannerClick"); }
  void OnGachaStepupReturnButtonClick(bool) override { Note("OnGachaStepupReturnButtonClick"); }
  void OnGachaStepupButtonClick(int) override { Note("OnGachaStepupButtonClick"); }
  void OnGachaRecycleCardSelectButtonClick() override { Note("OnGachaRecycleCardSelectButtonClick"); }
  void OnGachaRecycleButtonClick(Ref<View::Gacha::GachaOneTimeButtonView>) override {
    Note("OnGachaRecycleButtonClick");
  }
  // The master and the popup are ignored, so a test learns that the player confirmed, but not
  // which gacha was meant.
  void OnRecycleGachaButtonConfirmClick(const GachaMstModel&, Ref<View::Gacha::RecycleGachaConfirmPopupView>) override {
    Note("OnRecycleGachaButtonConfirmClick");
  }
  void OnRecycleGachaAllBooksAutomaticOpenConfirmClick() override {
    Note("OnRecycleGachaAllBooksAutomaticOpenConfirmClick");
  }
  void OnRecycleGachaOneBookResultConfirmClick() override { Note("OnRecycleGachaOneBookResultConfirmClick"); }
  void OnRecycleGachaResultOpenBookButtonClick(CardResult) override { Note("OnRecycleGachaResultOpenBookButtonClick"); }
  void OnRecycleGachaAllBooksResultConfirmClick() override { Note("OnRecycleGachaAllBooksResultConfirmClick"); }
  void OnRecycleGachaResultDetailButtonClick(CardResult) override { Note("OnRecycleGachaResultDetailButtonClick"); }
  void OnGachaLimitBreakCardSelectButtonClick(Ref<View::Gacha::GachaLimitBreakButtonView>) override {
    Note("OnGachaLimitBreakCardSelectButtonClick");
  }
  void OnGachaLimitBreakButtonClick(Ref<View::Gacha::GachaOneTimeButtonView>) override {
    Note("OnGachaLimitBreakButtonClick");
  }
  void OnLimitBreakGachaButtonConfirmClick(const GachaMstModel&,
                                           Ref<View::Gacha::LimitBreakGachaConfirmPopupView>) override {
    Note("OnLimitBreakGachaButtonConfirmClick");
  }
  void OnGachaPickupReturnButtonClick() override { Note("OnGachaPickupReturnButtonClick"); }
  void OnGachaButtonClick(Ref<View::Gacha::GachaOneTimeButtonView>) override { Note("OnGachaButtonClick"); }
  void OnGachaButtonConfirmClick(const GachaMstModel&, Ref<View::Gacha::GachaConfirmPopupView>) override {
    Note("OnGachaButtonConfirmClick");
  }
  void OnGachaRatePopupCancelButtonClick(Ref<View::Gacha::GachaRateDetailPopupView>) override {
    Note("OnGachaRatePopupCancelButtonClick");
  }
  void OnGachaRateButtonClick() override { Note("OnGachaRateButtonClick"); }
  // Shares its recorded name with the overload that takes a string, so last can't tell which of
  // the two was called.
  void OnGachaDetailButtonClick(Ref<View::Gacha::GachaMainView>) override { Note("OnGachaDetailButtonClick"); }
  void OnGachaShopButtonClick() override { Note("OnGachaShopButtonClick"); }
  void OnGachaShopOkButtonClick() override { Note("OnGachaShopOkButtonClick"); }
  void OnGachaMedalTradeButtonClick() override { Note("OnGachaMedalTradeButtonClick"); }
  void OnGachaLegalButtonClick() override { Note("OnGachaLegalButtonClick"); }
  void OnGachaContractButtonClick() override { Note("OnGachaContractButtonClick"); }
  void OnGachaDetailButtonClick(const std::string&) override { Note("OnGachaDetailButtonClick"); }
  void OnGachaStepupLapBonusSelectionOkButtonClick(Ref<View::Gacha::GachaStepupLapBonusSelectPopup>) override {
    Note("OnGachaStepupLapBonusSelectionOkButtonClick");
  }
  void OnGachaBonusDetailButtonClick() override { Note("OnGachaBonusDetailButtonClick"); }
  void OnGachaConversationSkipButtonClick() override { Note("OnGachaConversationSkipButtonClick"); }
  void OnGachaOneBookResultConfirmClick() override { Note("OnGachaOneBookResultConfirmClick"); }
  // The callback is neither called nor kept, so whatever should follow the confirmation doesn't
  // start from here.
  void OnGachaRareCardGetConfirmClick(const CardMstModel&, const GachaRecord&, Callback<>) override {
    Note("OnGachaRareCardGetConfirmClick");
  }
  void OnGachaResultDetailButtonClick(CardResult) override { Note("OnGachaResultDetailButtonClick"); }
  void OnGachaResultOpenBookButtonClick(CardResult) override { Note("OnGachaResultOpenBookButtonClick"); }
  void OnGachaAllBooksResultConfirmClick() override { Note("OnGachaAllBooksResultConfirmClick"); }
  void OnGachaAllBooksAutomaticOpenConfirmClick() override { Note("OnGachaAllBooksAutomaticOpenConfirmClick"); }
  // The spelling is part of what tests compare, so it has to stay the same here and there.
  void OnQuarnGacheRerollButtonClick() override { Note("OnQuarnGacheRerollButtonClick"); }
  void OnOpenPromotionUrl(const std::string&, const std::string&) override { Note("OnOpenPromotionUrl"); }
};

}  // namespace Play
