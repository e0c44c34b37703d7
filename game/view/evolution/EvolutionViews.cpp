/*
 * Fills the panels of the evolution screen and runs their changes: the large card, its stats and
 * skills, the items needed and the closing effect. The frame and the skill panel take the base
 * card and a pointer to the resulting one, which may be null; then the base card stands in for it.
 * Pictures load in the background through loads that the views own, so a view can be filled before
 * its pictures are there.
 */
#include "game/view/evolution/EvolutionViews.h"

#include "game/asset_bundle/card/CardAssetLoader.h"
#include "game/view/card/CardTileParts.h"

namespace Varek::View::Evolution {

using Card::ShowPart;

namespace {

void LoadInto(PictureLoad& load, const CardModel& card, const Ref<BaseCardImage>& image) {
  // The shader type is set before the load starts, so it is in place however soon the picture
  // arrives.
  image->Init(card.ShaderType());
  load.Start(image.Get(), CardAssetLoader::LoadCardLSprite(card.Master()),
             [image](const SpritePtr& picture) { image->SetBaseCardImage(picture); });
}

}  // namespace

// A counter stands for more steps than there is room for.
void BaseCardFrame::Initialize(const CardModel& baseCardModel, const CardModel* newCardModel) {
  const CardModel& base = baseCardModel;
  ShowCard(base);
  baseCardImage->GetObject().SetAsLastSibling();  // small, in a corner of the other one
  ShowPart(evolvedCardImage, newCardModel != nullptr);
  if (newCardModel) LoadInto(evolvedPictureLoad, *newCardModel, evolvedCardImage);
  const int most = base.GetEvolutionMaxCount();
  // An endlessly evolving card with at most 2 steps still gets the icon; from 3 steps on it gets
  // the counter.
  const bool isCounted = most >= 3 && base.IsInfiniteEvolution();
  ShowPart(evolutionCount, isCounted);
  ShowPart(evolutionIcon, !isCounted);
  if (!isCounted) return evolutionIcon->SetEvolutionIconTypeView(base.EvolutionLevel(), most);
  // The counter follows the resulting card, the icon above the base card. With a base at level 4
  // and a result at level 5, the counter gets 5 where the icon would get 4.
  evolutionCount->SetEvolutionCountView((newCardModel ? *newCardModel : base).EvolutionLevel(), most);
}

void BaseCardFrame::OnTransitionSceneBackEvolutionIconStart() { ShowPart(evolutionIcon, false); }

void EvolutionCardStatus::Initialize(const CardModel& cardModel) {
  ShowCard(cardModel);
  levelValue->SetLevelValueView(cardModel.Level(), false);
  costValue->SetCostValueView(cardModel.DeckCost());
  // The cost is filled in for each card but stays visible for a Weapon alone.
  ShowPart(costValue, cardModel.CardType() == CardType::Weapon);
  ShowStats(StatsOf(cardModel));
}

static int SkillMstIdOf(const CardModel& card, CardModel::SkillSlot slot) {
  using enum CardModel::SkillSlot;
  switch (slot) {
    case Front: return card.FrontSkillMstId();
    case Auto: return card.AutoSkillMstId();
    case Quest: return card.QuestSkillMstId();
    case Protector: return card.ProtectorSkillMstId();
  }
  return 0;
}

void EvolutionSkillStatus::Initialize(const CardModel& baseCardModel, const CardModel* newCardModel) {
  const CardModel& shown = newCardModel ? *newCardModel : baseCardModel;
  ShowCard(shown, [&](CardMerge::SkillLevelRow& row, CardModel::SkillSlot slot) {
    // A slot is marked when its skill id differs from the base card's. With no resulting card,
    // both ids come from the same card and are equal.
    row.ShowEvolution(shown.ProgressOf(slot), SkillMstIdOf(shown, slot) != SkillMstIdOf(baseCardModel, slot));
  });
  if (shown.CardType() != CardType::Art) return;
  artSkillParts->Mark(shown.QuestArtMstId() != baseCardModel.QuestArtMstId(),
                      shown.ArtMstId() != baseCardModel.ArtMstId());
  // The limit break name and count come from the base card, even while the rest shows the
  // resulting one.
  ShowPart(artSkillParts->artLimitBreakSkillNameValue, baseCardModel.HasLimitBreakArt());
  if (baseCardModel.HasLimitBreakArt())
    artSkillParts->artLimitBreakSkillNameValue->SetArtLimitBreakSkillNameValueView(
        baseCardModel.GetLimitBreakArtSkillName(0), baseCardModel.LimitBreakCount());
}

void EvolutionMaterial::SetItems(const CardModel& baseCardModel, const CardModel::Items& itemModelList) {
  const auto items = baseCardModel.GetEvolveItemModelList(itemModelList);
  // With 3 items needed, the first three of the five places are filled and the other two hidden. A
  // sixth item would find no place.
  for (size_t i = 0; const auto& place : itemList) {
    const bool isNeeded = i < items.size();
    ShowPart(place, isNeeded);
    // A hidden place is not filled, since its index would lie past the end of the items.
    if (isNeeded) place->Initialize(items[i], items[i]->RequiredCount(), false);
    i++;
  }
}

void EvolutionMaterial::StartEvolutionAnimation() {
  for (const auto& place : itemList) place->animator->SetTrigger("evolution");
}

void EvolutionParts::OnCreate() {
  baseCardButton->onClick.Add([this] {
    // A stored position means that the frame is large, so the same button leads back.
    if (usualPosition)
      OnPressBeforeEvolution();
    else
      OnPressAfterEvolution();
  });
}

void EvolutionParts::Enlarge(bool isLarge) {
  // Without this check, a second call with true would save the large position as the usual one.
  if (isLarge == usualPosition.has_value()) return;
  auto& frame = baseCardFrame->GetObject().GetTransform();
  if (isLarge) {
    usualPosition = frame.AnchoredPosition();
    frame.SetAnchoredPosition(AfterBaseCardButtonPosition);
    frame.SetScale(AfterBaseCardButtonSize);
  } else {
    // Taking the position out also marks the frame as small again. The scale is not restored here,
    // but left to the animator that is switched on below.
    frame.SetAnchoredPosition(*std::exchange(usualPosition, {}));
  }
  animator->SetEnabled(!isLarge);  // it has the last word about the usual size
  for (const auto& part :
       std::initializer_list<Ref<Component>>{baseChangeButton, detailButton, skillStatus, cardStatus})
    ShowPart(part, !isLarge);
}

// Starts both loads without showing the view, so it can be called ahead of Play.
void EvolutionEffectView::Load(const CardModel& baseCardModel, const CardModel& newCardModel) {
  LoadInto(basePicture, baseCardModel, baseCardImage);
  LoadInto(evolvedPicture, newCardModel, evolvedCardImage);
  cardName->SetCardNameValueView(newCardModel.Name());
}

void EvolutionEffectView::Play() {
  GetObject().SetActive(true);
  animator->SetTrigger("start");
}

}  // namespace Varek::View::Evolution
