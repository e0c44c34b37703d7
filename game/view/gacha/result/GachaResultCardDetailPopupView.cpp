/*
 * Fills the popup that presents a drawn card. SetData takes the card through picture, numbers and
 * job icon, then hands it to the tabbed skill view and opens the first tab through OnTabClick,
 * which the tab buttons call as well. The tab's number travels on to the skill view, where it
 * picks an icon and a set of values, and Show turns the lines on or off by kind. Init has to come
 * before OnTabClick, which reads the card that Init stored.
 */
#include "game/view/gacha/result/GachaResultCardDetailPopupView.h"

#include "game/asset_bundle/character/CharacterAssetLoader.h"
#include "game/config/gacha/GachaDefine.h"
#include "game/global/ToStringExtand.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/model/gacha/GachaMstContainer.h"
#include "game/view/card/CardTileParts.h"
#include "game/view/common/LocalImageAssetProvider.h"

namespace Varek::View::Gacha {

using Card::ShowPart;
using Model::Skill::SkillCategory;

PREFAB("Prefab/Varek/Gacha/GachaPopup/GachaResultCardDetailPopup", GachaResultCardDetailPopupView);

// --- A skill

void GachaResultSkillDescriptionView::SetUI(const CardModel& card, GachaResultCardSkillTab skillType, bool isArt) {
  using enum GachaResultCardSkillTab;
  // Indexed by GachaResultCardSkillTab, so the order must follow that enum: Gvg is 1 and takes
  // Front, GvgSupport is 2 and takes Auto.
  static constexpr SkillCategory icons[] = {SkillCategory::Quest, SkillCategory::Front, SkillCategory::Auto,
                                            SkillCategory::LimitBreak};
  // Keeps the index below within the four icons. A value outside is logged, and the view keeps
  // what it showed before.
  if (skillType < Quest || skillType > LimitBreak)
    return Log::Warning("警告：不明なスキルタイプ {0}", static_cast<int>(skillType));
  skillIconImage->SetSprite(card.GetPickupSkillImage(static_cast<int>(icons[static_cast<size_t>(skillType)])));
  // Tested before isArt, so this tab means the limit break for either card type. Values left out
  // here stay 0 or empty, and Show hides their lines.
  if (skillType == LimitBreak) {
    Show(Kind::LimitBreak, {.name = card.LimitBreakSkillName(), .description = card.LimitBreakSkillDescription()});
  } else if (isArt && skillType == Quest) {
    // A nightmare has one art for quests and one for GvG. Tabs other than Quest fall through to
    // the GvG art below.
    Show(Kind::Nightmare, {.name = card.QuestArtName(),
                           .description = card.QuestArtDescription(),
                           .sp = card.QuestArtSp(),
                           .leadTime = card.QuestArtLeadTime(),
                           .duration = card.QuestArtDuration()});
  } else if (isArt) {
    Show(Kind::Nightmare, {.name = card.GvGArtName(),
                           .description = card.GvGArtDescription(),
                           .sp = card.GvGArtSp(),
                           .leadTime = card.GvGArtLeadTime(),
                           .duration = card.GvGArtDuration()});
  } else {
    // LimitBreak has returned to its own branch above, so what is left after Quest and Gvg is
    // GvgSupport, with the auto skill.
    const auto& slots = card.Slots();
    const auto& skill = (skillType == Quest ? slots.questSkillMstModel
                         : skillType == Gvg ? slots.frontSkillMstModel
                                            : slots.autoSkillMstModel)
                            .OrBlank();
    Show(Kind::Weapon,
         {.name = skill.name, .description = skill.description, .sp = skill.sp, .attackRange = skill.typeLabel});
  }
  // Show leaves the visibility of the description alone, so it is set here both ways; otherwise it
  // would stay hidden after a visit to the GvgSupport tab.
  ShowPart(descriptionText, skillType != GvgSupport);
}

// Writes every text whatever the kind, then switches each line on or off, so nothing of the
// previous tab remains. A Weapon keeps SP and attack range, a Nightmare SP and both times, a
// LimitBreak only its fixed text in their place.
void GachaResultSkillDescriptionView::Show(Kind kind, const Values& skill) {
  skillIconName->SetText(skill.name);
  spAmountText->SetText(ToStringExtand::ToStringWithComma(skill.sp));
  attackRangeText->SetText(GachaDefine::GachaResultCardDescriptionViewAttackRangeStrText(skill.attackRange));
  prepareTimeText->SetText(std::to_string(skill.leadTime));
  castTimeText->SetText(std::to_string(skill.duration));
  limitBreakText->SetText(GachaDefine::GachaResultCardDescriptionViewLimitBreakText());
  descriptionText->SetText(LocalizationManager::ReplaceLinebreaker(skill.description));
  ShowPart(spAmountText, kind != Kind::LimitBreak);
  ShowPart(attackRangeText, kind == Kind::Weapon);
  ShowPart(prepareTimeText, kind == Kind::Nightmare);
  ShowPart(castTimeText, kind == Kind::Nightmare);
  ShowPart(limitBreakText, kind == Kind::LimitBreak);
}

// The chosen tab shows its image instead of its button, so it offers nothing to tap until another
// tab is chosen.
void GachaResultDescriptionTabView::SetOn(bool isOn) {
  ShowPart(tabOn, isOn);
  ShowPart(tabOff, !isOn);
}

void GachaResultCardDescriptionView::OnCreate() {
  // The place in the list is the tab's enum value. It is captured by value because i moves on,
  // while the card is read at the tap, so a later Init needs no new handlers.
  for (size_t i = 0; i < gachaResultDescriptionTabViews.size(); i++)
    gachaResultDescriptionTabViews[i]->tabOff->onClick.Add(
        [this, i] { OnTabClick(static_cast<GachaResultCardSkillTab>(i)); });
}

void GachaResultCardDescriptionView::Init(Ptr<CardModel> value) {
  cardModel = std::move(value);
  // The first count tabs are shown, which works because LimitBreak is last in the enum. An art
  // gets Quest and Gvg, a weapon these and GvgSupport, and the fourth only with a limit break
  // skill.
  const size_t count = cardModel->CardType() == CardType::Art ? 2 : cardModel->HasLimitBreakSkill() ? 4 : 3;
  for (size_t i = 0; i < gachaResultDescriptionTabViews.size(); i++)
    ShowPart(gachaResultDescriptionTabViews[i], i < count);
}

void GachaResultCardDescriptionView::OnTabClick(GachaResultCardSkillTab skillType) {
  // Goes through all tabs, so that the one chosen before is switched off again.
  for (size_t i = 0; i < gachaResultDescriptionTabViews.size(); i++)
    gachaResultDescriptionTabViews[i]->SetOn(i == static_cast<size_t>(skillType));
  skillView->SetUI(*cardModel, skillType, cardModel->CardType() == CardType::Art);
}

// --- The popup

void GachaResultCardDetailPopupView::OnCreate() {
  cardStoryButton->onClick.Add({this, &GachaResultCardDetailPopupView::SetStory});
}

void GachaResultCardDetailPopupView::SetStory() {
  // Flips what is on screen now, so no separate flag has to be kept in step.
  ShowPart(gachaResultCardStoryView, !Card::IsPartShown(gachaResultCardStoryView));
}

// Refuses data of another type or without a card before it changes anything, and tells the caller
// by returning false.
bool GachaResultCardDetailPopupView::SetData(const BaseInitialData& data) {
  const auto* shown = data.As<InitialData>();
  if (!shown || !shown->cardModel) return false;
  ShowPicture(*shown);
  ShowNumbers(*shown->cardModel, shown->isLevelMax);
  gachaResultCardDetailJobStatusView->Show(shown->characterMstId);
  gachaResultCardDescriptionView->Init(shown->cardModel);
  // Quest is there for every card, whatever number of tabs Init left visible.
  gachaResultCardDescriptionView->OnTabClick(GachaResultCardSkillTab::Quest);
  return true;
}

void GachaResultCardDetailPopupView::ShowPicture(const InitialData& shown) {
  const CardMstModel& card = shown.cardModel->Master();
  ShowPart(cardImage, !card.IsArt());
  ShowPart(cardStoryButton, !card.IsArt());
  ShowPart(enemySpineShaderView, card.IsArt());
  if (card.IsArt()) {
    // Without the story button beside it, the OK button goes to x 0 and keeps its height.
    Transform& button = okBtn->GetObject().GetTransform();  // which is the only one
    button.SetAnchoredPosition({0, button.AnchoredPosition().y});
    return enemySpineShaderView->SetUI(card, Layer::PopupUI);
  }
  cardImage->SetSprite(shown.cardSprite);
  // A card can have several story steps under its cardUniqueId; only the text of step 1 is wanted,
  // and the search ends there.
  for (const auto& story : shown.gachaMstContainer->CardStoryMstModelList().FindAll(card->cardUniqueId))
    if (story->step == 1) return gachaResultCardStoryView->cardStoryText->SetText(story->story);
}

void GachaResultCardDetailPopupView::ShowNumbers(const CardModel& card, bool isLevelMax) {
  const bool isArt = card.Master().IsArt();
  // A card with a maximum of 40 is shown at 40 or at 1. The same level goes to the status view
  // below, so the stats match the level in the text.
  const int maxLevel = card.OriginalMaxLevel(), level = isLevelMax ? maxLevel : 1;
  gachaResultCardDetailTitleView->SetUI(card.Master());
  cardAttributeImage->SetSprite(LocalImageAssetProvider::GetAttributeImage(card.Master()->attribute));
  cardAttributeImage->SetEnabled(!isArt);
  cardLevelText->SetText(GachaDefine::CardLevelTextStr(level, maxLevel));
  cardCostText->SetText(GachaDefine::CardCostTextStr(card.DeckCost()));
  ShowPart(cardCostText, !isArt);
  gachaResultCardDetailStatusView->SetUI(card.Master(), level);
}

void GachaResultCardDetailPopupView::JobIcon::Show(int characterMstId) {
  // An id of 0 is not looked up. Without a job, the whole part is hidden and no load is started.
  const auto job = characterMstId ? CharacterModelRepository::GetByCharacterMstId(characterMstId) : nullptr;
  ShowPart(Ref(this), static_cast<bool>(job));
  if (!job) return;
  // Hidden until the icon has loaded, so no earlier picture shows meanwhile. If the load brings
  // nothing, it stays hidden.
  cardImage->SetEnabled(false);
  iconLoad.Start(this, CharacterAssetLoader::LoadCharacterIconSprite(job), [this](const SpritePtr& icon) {
    if (icon) cardImage->SetSprite(icon);
    cardImage->SetEnabled(static_cast<bool>(icon));
  });
}

}  // namespace Varek::View::Gacha
