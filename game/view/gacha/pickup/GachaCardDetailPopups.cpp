/*
 * Fills two popups about featured cards: a weapon together with its job, and a nightmare with its
 * two arts. The weapon's popup stores its data, fills the card's page once and opens on the job's
 * page; the buttons then turn between the two from the stored data. The nightmare's popup has a
 * single page and keeps nothing. Both refuse data that lacks a model they need.
 */
#include "game/view/gacha/pickup/GachaCardDetailPopups.h"

#include "game/model/card/CardModel.h"
#include "game/model/character/CharacterModel.h"
#include "game/view/common/Copies.h"

namespace Varek::View::Gacha {

PREFAB("Prefab/Varek/Gacha/GachaPopup/GachaCardDetailPopup", GachaCardDetailPopupView);
PREFAB("Prefab/Varek/Gacha/GachaPopup/GachaArtDetailPopup", GachaArtDetailPopupView);

// Needs a job, as it is used without a check; SetData refuses data that has none.
void GachaCharacterParts::SetGachaCharacterView(const Ptr<Model::Card::CardModel>& card,
                                                const Ptr<CharacterModel>& job) {
  // Set before the avatar is initialized, because the function passed to it reads this layer for
  // the sorting order.
  figureLayer = Layer::PopupUI;
  ShowJob(job, 0);
  // Read once, before the first Initialize, since this runs anew each time the job's page is
  // shown. If a job's share were 0.8, a scale read again afterwards would already hold it and lead
  // to 0.64.
  if (!avatarScale) avatarScale = characterAvatar->GetObject().GetTransform().Scale();
  characterAvatar->Initialize(job, card, *avatarScale,
                              [this](const Ref<Animator>&) { characterAvatar->SetMeshSortingOrder(10, figureLayer); });
  characterNameValue->SetText(job->Name());
  favoriteWeaponIcon->SetWeaponCardDetailIconView(job->FavoriteWeapon());
  const auto kinds = job->GetAvailableCardDetailTypeList();
  // Stops at the shorter list, so kinds beyond the four icons are left out.
  for (size_t i = 0; i < kinds.size() && i < authorizeWeaponIcon.size(); i++)
    authorizeWeaponIcon[i]->SetWeaponCardDetailIconView(static_cast<int>(kinds[i]));

  std::vector<std::string> names;
  for (const auto& ability : job->CharacterAbilityMstModelList())
    if (ability->releaseLevel == 1) names.push_back(ability->name);
  // With two names the third text is hidden; a fourth name would find no place.
  for (size_t i = 0; const auto& text : characterAbilityMstValueText) {
    text->GetObject().SetActive(i < names.size());
    if (i < names.size()) text->SetText(names[i]);
    i++;
  }
}

void GachaCardDetailPopupView::CardPage::Show(const Ptr<Model::Card::CardModel>& card) {
  cardView->Initialize(card, false);
  medalTradeStatusView->Show(*card);
  // Each call adds a copy of the skill parts to the scrolled content. That is why SetData calls
  // this and ShowPage does not: turning pages would pile up copies.
  AddCopy(Ref<MedalTrade::MedalTradeSkillDetailParts>(cardSkillDetailParts), scrollRect->Content().Get())->Show(*card);
}

void GachaCardDetailPopupView::OnCreate() {
  changeCharacterButton->onClick.Add({this, &GachaCardDetailPopupView::OnSetGachaCharacterView});
  changeCardButton->onClick.Add({this, &GachaCardDetailPopupView::OnSetGachaCardView});
}

bool GachaCardDetailPopupView::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<GachaCardDetailPopupData>();
  if (!initial || !initial->cardModel || !initial->characterModel) return false;
  // Stored before a page is shown, because ShowPage takes both models from here, now and at each
  // later turn.
  initData = *initial;
  // Without an action of its own the button keeps the one it has.
  if (initData.okAct) okBtn->SetAction(initData.okAct);
  cardPage->Show(initData.cardModel);
  OnSetGachaCharacterView();
  return true;
}

// A figure goes with its page, and comes anew. The card's page begins at its top each time.
void GachaCardDetailPopupView::ShowPage(bool isJob) {
  // Done on the way to the job's page, so that the card's page is already at its top when the
  // player turns to it.
  if (isJob) cardPage->ScrollToTop();
  gachaCharacterParts->GetObject().SetActive(isJob);
  changeCardButton->GetObject().SetActive(isJob);
  cardPage->GetObject().SetActive(!isJob);
  changeCharacterButton->GetObject().SetActive(!isJob);
  if (isJob) gachaCharacterParts->SetGachaCharacterView(initData.cardModel, initData.characterModel);
}

void GachaCardDetailPopupView::OnEnable() {
  // Runs at each enabling once data with such an action is stored; before that there is nothing to
  // call.
  if (initData.resumeAnimatorAction) initData.resumeAnimatorAction();
}

void GachaArtStatusView::SetGachaArtStatusView(const Model::Card::CardModel& card) {
  figureLayer = Layer::PopupUI;
  gachaPickupTitleView->SetUI(card.Master());
  gachaPickupStatsView->SetUI(card.Master());
  ShowNightmare(card.Master(), 0);
}

bool GachaArtDetailPopupView::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<GachaArtDetailPopupData>();
  if (!initial || !initial->cardModel) return false;
  if (initial->okAct) okBtn->SetAction(initial->okAct);
  const auto& card = *initial->cardModel;
  gachaArtSkillDetailParts->SetQuestSkillDetailView({.name = card.QuestArtName(),
                                                     .detail = card.QuestArtDescription(),
                                                     .sp = card.QuestArtSp(),
                                                     .leadTime = card.QuestArtLeadTime(),
                                                     .duration = card.QuestArtDuration()});
  gachaArtSkillDetailParts->SetGvgSkillDetailView({.name = card.GvGArtName(),
                                                   .detail = card.GvGArtDescription(),
                                                   .sp = card.GvGArtSp(),
                                                   .leadTime = card.GvGArtLeadTime(),
                                                   .duration = card.GvGArtDuration()});
  gachaArtStatusView->SetGachaArtStatusView(card);
  return true;
}

}  // namespace Varek::View::Gacha
