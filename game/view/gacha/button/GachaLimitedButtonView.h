#pragma once
#include "engine/ui/CanvasGroup.h"
#include "game/model/gacha/GachaSeriesModel.h"
#include "game/view/gacha/button/GachaOneTimeButtonView.h"

namespace Varek::View::Gacha {

// A draw that can be made so many times. Used up it turns grey and says so; once its page has arrived, a cover fades in
// over it.
class GachaLimitedButtonView : public GachaTenTimesButtonView {
 public:
  void SetUI(const Varek::GachaMstModel& master, const std::string& rateString, const std::string& countText,
             const Ptr<GachaDataModel>& data, bool allCards, bool isAnniversary);

  void SetLimitedText(int remainingCount, bool displayCountInRed);
  void UnsetLimitedText() { limitedText->GetObject().SetActive(false); }
  // Of a draw that brings good cards only, whose label needs more room.
  void SetAllCardsUI(bool allCards);
  void SetEnable(bool isEnable);
  void SetLimitedPartsUI(bool isEnable, bool isLimitedButtonDisableTextEnabled);
  void SetUIAfterTransition();
  // The words on a used-up button go before its page does.
  void SetDisable() { limitedButtonDisableText->GetObject().SetActive(false); }

 protected:
  void SetDisableText(const std::string& text) { limitedButtonDisableText->SetText(text); }

  WIRED(Image, bonusPartsDisableImage);  // the seal beside the label
  WIRED(Text, limitedText);
  WIRED_AS(CanvasGroup, limitedPartsCanvasGroup, "limitedText");
  WIRED(Image, disableParts);
  WIRED_AS(CanvasGroup, disablePartscanvasGroup, "disableParts");
  WIRED(Text, limitedButtonDisableText);

 private:
  AUTHORED(Vector2, bonusPartsDisableImageAllCardsPos, 110, -80);
  AUTHORED(Vector2, ratePartsDisableImageAllCardsSize, 237, 57);
  std::optional<Vector2> bonusPartsDisableImagePos,
      ratePartsDisableImageSize;  // of any other draw, as the scene has it
};

// A draw that costs nothing: one each day, a single one, or one of a collection of SS cards.
class GachaFreeButtonView : public GachaLimitedButtonView {
 public:
  void SetUI(const Ptr<GachaSeriesModel>& series, const std::string& rateString, bool isAnniversary);
};

// A draw of a series that leaves out what the player has drawn before, until there is nothing left.
class GachaPaidCollectionButtonView : public GachaLimitedButtonView {
 public:
  void SetUI(const Ptr<GachaSeriesModel>& series, const std::string& rateString, const std::string& countText,
             const Ptr<GachaDataModel>& freeGachaDataModel, bool allCards, bool isAnniversary);
  void SetEnable(bool isRemaining, bool isCompletedPaidCollectionGacha);
};

}  // namespace Varek::View::Gacha

namespace Varek {
using View::Gacha::GachaFreeButtonView;
using View::Gacha::GachaLimitedButtonView;
using View::Gacha::GachaPaidCollectionButtonView;
}  // namespace Varek
