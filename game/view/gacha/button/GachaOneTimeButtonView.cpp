/*
 * Holds what all draw buttons share: the model of the draw, its price, its number of cards and the
 * label for its rate. A press goes from GachaButton to the view around it, whose Draw tells the
 * screen which kind of draw was asked for. Setting a view up stores these values as well as
 * showing them, because the screen and its popups read them back later.
 */
#include "game/view/gacha/button/GachaOneTimeButtonView.h"

#include "engine/core/Log.h"
#include "engine/ui/looks/SpriteSource.h"
#include "game/config/gacha/GachaDefine.h"
#include "game/global/ToStringExtand.h"
#include "game/view/common/LocalImageAssetProvider.h"

namespace Varek::View::Gacha {

void GachaButton::Execute(IGachaEventHandler& controller) {
  if (!isEnabled) return;
  // The view is looked up at the first press and kept. Draw is virtual, so the same button
  // component serves every kind of view.
  if (!view) view = GetComponentInParent<GachaOneTimeButtonView>();
  view->Draw(controller);
}

void GachaOneTimeButtonView::SetUI(const Varek::GachaMstModel& master) {
  gachaMstModel = master;
  SetPrice(master->price);
  // Every set-up starts without a limit. A view that counts its draws has to store its numbers
  // after this call, or they are lost.
  SetRemaining(notCounted, notCounted);
  repeatCount = master->repeatCount;
  SetCountText(GetCountText(repeatCount));
  gachaSeriesMstId = master->gachaSeriesMstId;
}

// Only 1, 5, 11 and 22 cards have a text; any other number is logged and leaves the count empty.
std::string GachaOneTimeButtonView::GetCountText(int repeatCount) {
  constexpr std::pair<int, TextKey> texts[] = {{1, {202}}, {5, {22441}}, {11, {203}}, {22, {22442}}};
  for (const auto& [count, text] : texts)
    if (count == repeatCount) return text();
  Log::Warning(GachaDefine::InvalidRepeatCountWarningText, repeatCount);
  return "";
}

void GachaOneTimeButtonView::SetPrice(int value) {
  price = value;
  // The price is kept even when the view has no text for it, since Price() is still read.
  if (priceText) priceText->SetText(ToStringExtand::ToStringWithComma(value));
}

// The three are switched together because IsPressable asks only the first of them. The button's
// own isEnabled is separate and isn't touched here.
void GachaOneTimeButtonView::SetPressable(bool value) {
  button->SetInteractable(value);
  button->SetEnabled(value);
  buttonAnimationTrigger->SetEnabled(value);
}

// The label is used for words and pictures in turn, so each form of Show clears what the other
// left behind.
void GachaRateLabel::Show(const std::string& rateText, bool isAnniversary) {
  SetBackground(isAnniversary);
  rarityText->SetText(rateText);
  rarityImage->GetObject().SetActive(false);
  GetObject().SetActive(!rateText.empty());
}

void GachaRateLabel::Show(const SpritePtr& rateSprite, bool isAnniversary) {
  SetBackground(isAnniversary);
  rarityText->SetText("");
  rarityImage->SetSprite(rateSprite);
  rarityImage->GetObject().SetActive(true);
  // The provider's empty image counts as no picture, so the label hides for it as it does for
  // null.
  GetObject().SetActive(rateSprite && rateSprite != LocalImageAssetProvider::GetEmptyImage());
}

void GachaRateLabel::SetBackground(bool isAnniversary) {
  rarityBackgroundImage->SetSprite(
      SpriteSource::Find(isAnniversary ? anniversaryRarityBackgroundSprite : rarityBackgroundSprite));
}

void GachaRateLabel::SetColors(const Color& background, const Color& content) {
  rarityBackgroundImage->SetColor(background);
  rarityText->SetColor(content);
  rarityImage->SetColor(content);
}

void GachaTenTimesButtonView::SetText(const Varek::GachaMstModel& master, const std::string& rateText,
                                      bool isAnniversary) {
  GachaOneTimeButtonView::SetUI(master);
  // A view may come without a label; the rate is then dropped and the rest is filled as usual.
  if (rateParts) rateParts->Show(rateText, isAnniversary);
}

void GachaTenTimesButtonView::SetUI(const Varek::GachaMstModel& master, const SpritePtr& rateSprite,
                                    bool isAnniversary) {
  GachaOneTimeButtonView::SetUI(master);
  if (rateParts) rateParts->Show(rateSprite, isAnniversary);
}

}  // namespace Varek::View::Gacha
