#pragma once
#include <optional>

#include "engine/core/Callback.h"
#include "engine/core/Ref.h"
#include "game/Varek.h"

namespace Varek::Data::Gacha {
struct GachaDetailLogRecord;
}
namespace Varek::Model::Card {
class CardMstModel;
}
namespace Varek::Model::Gacha {
class GachaMstModel;
}
namespace Varek::View::Gacha {
class GachaBannerView;
class GachaCardResultView;
class GachaConfirmPopupView;
class GachaLimitBreakButtonView;
class GachaMainView;
class GachaOneTimeButtonView;
class GachaRateDetailPopupView;
class GachaStepupLapBonusSelectPopup;
class LimitBreakGachaConfirmPopupView;
class RecycleGachaConfirmPopupView;
}  // namespace Varek::View::Gacha

namespace Varek::EventHandler::Gacha {

// What the views of the gacha tell its screen.
class IGachaEventHandler {
 public:
  using CardMstModel = Model::Card::CardMstModel;
  using GachaMstModel = Model::Gacha::GachaMstModel;
  using GachaRecord = std::optional<Data::Gacha::GachaDetailLogRecord>;
  using CardResult = Ref<View::Gacha::GachaCardResultView>;

  // Banners and steps.
  virtual void OnGachaBannerClick(Ref<View::Gacha::GachaBannerView> gachaBannerView) = 0;
  virtual void OnGachaStepupReturnButtonClick(bool returnToStepupBanner) = 0;
  virtual void OnGachaStepupButtonClick(int stepupIndex) = 0;  // shows the texts of that step

  // Recycling: a card is chosen and drawn with, then books are opened.
  virtual void OnGachaRecycleCardSelectButtonClick() = 0;
  virtual void OnGachaRecycleButtonClick(Ref<View::Gacha::GachaOneTimeButtonView> view) = 0;
  virtual void OnRecycleGachaButtonConfirmClick(const GachaMstModel& gachaMstModel,
                                                Ref<View::Gacha::RecycleGachaConfirmPopupView> popupView) = 0;
  virtual void OnRecycleGachaAllBooksAutomaticOpenConfirmClick() = 0;
  virtual void OnRecycleGachaOneBookResultConfirmClick() = 0;
  virtual void OnRecycleGachaResultOpenBookButtonClick(CardResult gachaCardResultView) = 0;
  virtual void OnRecycleGachaAllBooksResultConfirmClick() = 0;
  virtual void OnRecycleGachaResultDetailButtonClick(CardResult gachaCardResultView) = 0;

  // Limit breaks: pickups are chosen and drawn for.
  virtual void OnGachaLimitBreakCardSelectButtonClick(Ref<View::Gacha::GachaLimitBreakButtonView> view) = 0;
  virtual void OnGachaLimitBreakButtonClick(Ref<View::Gacha::GachaOneTimeButtonView> view) = 0;
  virtual void OnLimitBreakGachaButtonConfirmClick(const GachaMstModel& gachaMstModel,
                                                   Ref<View::Gacha::LimitBreakGachaConfirmPopupView> popupView) = 0;

  // The pickups and the way to a draw.
  virtual void OnGachaPickupReturnButtonClick() = 0;
  virtual void OnGachaButtonClick(Ref<View::Gacha::GachaOneTimeButtonView> view) = 0;
  virtual void OnGachaButtonConfirmClick(const GachaMstModel& gachaMstModel,
                                         Ref<View::Gacha::GachaConfirmPopupView> popupView) = 0;  // it may be none
  virtual void OnGachaRatePopupCancelButtonClick(Ref<View::Gacha::GachaRateDetailPopupView> popupView) = 0;
  virtual void OnGachaRateButtonClick() = 0;
  virtual void OnGachaDetailButtonClick(
      Ref<View::Gacha::GachaMainView> gachaMainView) = 0;  // of the card that it shows
  virtual void OnGachaShopButtonClick() = 0;
  virtual void OnGachaShopOkButtonClick() = 0;
  virtual void OnGachaMedalTradeButtonClick() = 0;
  virtual void OnGachaLegalButtonClick() = 0;
  virtual void OnGachaContractButtonClick() = 0;
  virtual void OnGachaDetailButtonClick(const std::string& url) = 0;  // nothing happens without one
  virtual void OnGachaStepupLapBonusSelectionOkButtonClick(Ref<View::Gacha::GachaStepupLapBonusSelectPopup> popup) = 0;
  virtual void OnGachaBonusDetailButtonClick() = 0;

  // The draw and its books.
  virtual void OnGachaConversationSkipButtonClick() = 0;
  virtual void OnGachaOneBookResultConfirmClick() = 0;
  // The action removes a nightmare's figure; there is none for other cards.
  virtual void OnGachaRareCardGetConfirmClick(const CardMstModel& cardMstModel, const GachaRecord& gachaRecord,
                                              Callback<> nightmareDestroyCallback) = 0;
  virtual void OnGachaResultDetailButtonClick(CardResult gachaCardResultView) = 0;
  virtual void OnGachaResultOpenBookButtonClick(CardResult gachaCardResultView) = 0;
  virtual void OnGachaAllBooksResultConfirmClick() = 0;
  virtual void OnGachaAllBooksAutomaticOpenConfirmClick() = 0;

  virtual void OnQuarnGacheRerollButtonClick() = 0;  // of a new player's draw; the others can't be repeated
  virtual void OnOpenPromotionUrl(const std::string& androidUrl, const std::string& iosUrl) = 0;
};

}  // namespace Varek::EventHandler::Gacha

namespace Varek {
using EventHandler::Gacha::IGachaEventHandler;
}  // namespace Varek
