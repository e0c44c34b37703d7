#pragma once
#include "game/view/gacha/button/GachaCardDrawButtonViews.h"
#include "game/view/gacha/button/GachaSpecialButtonViews.h"

namespace Varek::View::Gacha {

// The draw buttons under a board. It has one of each kind, and shows what the series needs; the others are hidden by
// each of its set-ups.
class GachaButtonView : public Component {
 public:
  // Either way to draw may be missing. The one with fewer cards stands first.
  void SetUI(GachaMstModel oneGachaMstModel, GachaMstModel tenGachaMstModel, const GachaSeriesModel& gachaSeriesModel,
             bool isAnniversary);
  void SetLimitedUI(const GachaSeriesModel& gachaSeriesModel, bool isAnniversary);
  void SetFreeUI(const Ptr<GachaSeriesModel>& gachaSeriesModel, bool isAnniversary);
  void SetPaidCollection(const Ptr<GachaSeriesModel>& gachaSeriesModel, bool isAnniversary);
  void SetLoopUI(bool isRoyal, const GachaSeriesModel& gachaSeriesModel);
  void SetTicketUI(const GachaSeriesModel& gachaSeriesModel, const GachaMstContainer& gachaMstContainer,
                   bool isAnniversary);
  void SetStepupUI(const GachaStepupDataRecord& currentStepupDataModel, const GachaSeriesModel& gachaSeriesModel);
  void SetRecycleUI(const GachaSeriesModel& gachaSeriesModel, bool isAnniversary);
  void SetLimitBreakUI(const GachaSeriesModel& gachaSeriesModel, bool isAnniversary);

  // After a draw, without a new set-up.
  void UpdateTicketGachaButtonViewUI(const GachaSeriesModel& series) { gachaTicketButtonView->UpdateUI(series); }
  bool UpdateLimitBreakGachaButtonViewUI(const GachaSeriesModel& series) {
    return limitBreakButtonView->UpdateUI(series);
  }
  void ClearRecycleCardUI() { gachaRecycleButtonView->ClearCard(); }
  // When the page has arrived.
  void SetLimitedUIAfterTransition() { gachaLimitedButtonView->SetUIAfterTransition(); }
  void SetFreeUIAfterTransition() { gachaFreeButtonView->SetUIAfterTransition(); }
  void SetPaidCollectionUIAfterTransition() { gachaPaidCollectionButtonView->SetUIAfterTransition(); }
  // Before it goes.
  void SetDisable();

  // The text that says how good the cards of a draw are at least; empty for one that says nothing.
  static std::string GetRateText(const GachaSeriesModel& series, const GachaMstModel& master,
                                 const Ptr<GachaDataModel>& data = nullptr);

 private:
  template <class View>
  View& ShowOnly(const Ref<View>& view);
  void ResetAllViews();

  WIRED(GachaOneTimeButtonView, gachaOneTimeButtonView);
  WIRED(GachaTenTimesButtonView, gachaTenTimesButtonView);
  WIRED(GachaLimitedButtonView, gachaLimitedButtonView);
  WIRED(GachaStepupButtonView, gachaStepupButtonView);
  WIRED(GachaFreeButtonView, gachaFreeButtonView);
  WIRED(GachaRecycleButtonView, gachaRecycleButtonView);
  WIRED(GachaLoopButtonView, gachaLoopButtonView);
  WIRED(GachaLimitBreakButtonView, limitBreakButtonView);
  WIRED(GachaTicketButtonView, gachaTicketButtonView);
  WIRED(GachaPaidCollectionButtonView, gachaPaidCollectionButtonView);
  AUTHORED(Vector2, normalGachaOnlyOneCasePosition, 0, -32.5f);
  std::optional<Vector2> besideAnother;  // where the scene has the second of two buttons
};

}  // namespace Varek::View::Gacha

namespace Varek {
using View::Gacha::GachaButtonView;
}  // namespace Varek
