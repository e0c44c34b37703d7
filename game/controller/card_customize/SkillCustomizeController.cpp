/*
 * Redraws the skills of a weapon, except for those the player pays to keep. The shared state is
 * `keptSkills`: Preview fills it with the purse and the price, KeepAsBefore restores an earlier
 * choice, the selection popup replaces it, and Send and the animation read it. Execution goes
 * through the inherited Grow. Send has to store the server's card in `customizedCard` before
 * Present can show it beside `baseCardModel`.
 */
#include "game/controller/card_customize/SkillCustomizeController.h"

#include "common/config/ICommonSeConfig.h"
#include "common/manager/sound/SoundManager.h"
#include "framework/common/DefaultContainer.h"
#include "game/config/ConfigRepository.h"
#include "game/data/card_customize/CardCustomConfigValue.h"
#include "game/global/WebUrlLoader.h"
#include "game/model/item/ItemModel.h"
#include "game/net/card/CardApi.h"
#include "game/view/card_customize/CustomizeMaterialErrorPopUp.h"
#include "game/view/card_customize/SkillCustomizePopups.h"

namespace Varek::Controller::CardCustomize {

SCENE("SkillCustomize", SkillCustomizeController);

using Define = CardCustomizeDefine;
using View::CardCustomize::EffectType;

void SkillCustomizeController::Initialize(const BaseInitialData& data) {
  // Data of another type leaves `before` as it is.
  if (const auto* given = data.As<SkillCustomizeInitialData>()) before = *given;
}

RoutineOf<bool> SkillCustomizeController::Preview() {
  auto& page = *skillCustomizeView;
  // The repository may have no model for the ticket; that counts as zero tickets.
  const auto ticket = ItemModelRepository::GetByItemMstId(Define::CustomTicketId);
  // This replaces the whole value, so the members not named here fall back to their defaults and
  // an earlier choice is lost. That is why KeepAsBefore runs after it, and Show after both.
  keptSkills = {
      .ticketNum = ticket ? ticket->Count() : 0,
      .crystalNum = UserModel::Coin(),
      .keepCustomSkillPrice = ConfigRepository::Get<Data::CardCustomize::CardCustomConfigValue>().keepCustomSkillPrice};
  KeepAsBefore();
  page.cardStatus->Initialize(*baseCardModel);
  page.baseCardFrame->Initialize(*baseCardModel);
  page.baseCardFrame->SwitchEffectMaterial(EffectType::MergeEffect);
  page.material->SetMaterialItemList(*baseCardModel, itemModelList);
  page.keepSkillSetListView->Initialize(*baseCardModel);
  page.Show(keptSkills);
  co_return true;
}

// The skills and the purse may have changed meanwhile.
void SkillCustomizeController::KeepAsBefore() {
  // Places and skill ids mean something only for the card they were chosen on, so a choice made
  // for another card is dropped.
  if (before.cardDataId != baseCardModel->CardDataId()) return;
  // Place and skill must both still match. If place 2 was kept with skill 7 and the card now has
  // skill 9 there, the place matches but 9 isn't among the kept ids, so nothing is kept there.
  for (const auto& [place, skill] : View::CardCustomize::CustomSkillsOf(*baseCardModel))
    if (before.keptSkills.Keeps(place) && std::ranges::count(before.keptSkills.keepSkillIdList, skill.mstId) > 0)
      keptSkills.Toggle(place, skill.mstId);
}

void SkillCustomizeController::OnShowPopup(const std::string& pagePopupName, const BaseInitialData& data,
                                           Callback<> callback, const std::string& path) {
  // A request for the details without data goes to OnShowCardDetailPopup, which calls this method
  // again with data. The second pass fails this test and reaches the base class, so the two don't
  // call each other forever.
  if (pagePopupName == Define::CardDetailPopupName && !data) return OnShowCardDetailPopup();
  CardGrowthScreen::OnShowPopup(pagePopupName, data, std::move(callback), path);
}

void SkillCustomizeController::OnShowCardDetailPopup() {
  if (baseCardModel) OnShowPopup(Define::CardDetailPopupName, SkillCustomizePopup::InitData{baseCardModel, keptSkills});
}

void SkillCustomizeController::OnShowKeepSkillSelectionPopup() {
  if (!baseCardModel) return;
  // The error appears only when nothing is kept and nothing can be. A player who already keeps a
  // skill gets the selection even without means for another, and so can still give it up.
  if (keptSkills.keepSkillIdList.empty() && !keptSkills.CanKeepAnother())
    return OnShowPopup(Define::KeepSkillSelectionErrorPopupName,
                       KeepSkillSelectionErrorPopupView::InitData{keptSkills.crystalNum});
  OnShowPopup(Define::KeepSkillSelectionPopupName, KeepSkillSelectionPopup::InitData{baseCardModel, keptSkills});
}

void SkillCustomizeController::OnClickKeepSkillSelectionPopupOkButton(const KeptSkills& chosen) {
  keptSkills = chosen;
  // The choice also goes into the scene's initial data. From there Initialize gets it back as
  // `before`, and a restart after a failed request passes it on.
  UpdateCurrentInitialData(SkillCustomizeInitialData{baseCardModel->CardDataId(), keptSkills});
  skillCustomizeView->Show(keptSkills);
  OnHidePopup(GetCurrentPopupView());
}

void SkillCustomizeController::OnShowSkillCustomizeConfirmPopup() {
  if (!baseCardModel || IsGrowing()) return;
  // Missing materials are reported before the confirmation, with the same card and item list that
  // the check used.
  if (!baseCardModel->CanSkillCustomizeMaterial(itemModelList))
    return OnShowPopup(Define::CustomizeMaterialErrorPopupName,
                       CustomizeMaterialErrorPopUp::InitData{baseCardModel, itemModelList, true});
  OnShowPopup(Define::SkillCustomizeConfirmPopupName,
              SkillCustomizeConfirmPopupView::InitData{baseCardModel, keptSkills});
}

void SkillCustomizeController::OnTransitionCustomizeSkillListStart() {
  if (baseCardModel)
    OnTransitionSceneStart("CustomizeSkillList", CustomizeSkillListInitialData{baseCardModel->CardDataId()});
}

void SkillCustomizeController::OnSkillCustomizeContractButtonClick() {
  OnShowWebView(webViewPopupName,
                {.url = WebUrlLoader::Instance().GetLocalizedURL(paymentDocumentUrl).value_or(paymentDocumentUrl)});
}

void SkillCustomizeController::OnExecute() {
  // A second confirmation while the first is at work must neither close a popup nor send again.
  if (IsGrowing()) return;
  OnHidePopup(GetCurrentPopupView());
  Grow();
}

// Runs for both states: the mask is active just while growing, and the execute button can be used
// just while not.
void SkillCustomizeController::ShowGrowing(bool isGrowing) {
  CoverFooter({skillCustomizeEffectConteiner, &effectMaskImage->GetObject()});
  effectMaskImage->GetObject().SetActive(isGrowing);
  skillCustomizeView->executeButton->SetInteractable(!isGrowing);
}

// After a failure the screen begins anew, with the same skills kept: the materials may be gone.
RoutineOf<GrowthScreen::Outcome> SkillCustomizeController::Send() {
  const auto beginAnew = [this] {
    // The current initial data holds the last confirmed choice, so the new screen can keep the
    // same skills.
    DoNotAddQueueDataTransitionSceneStart(SceneType::SkillCustomize, GetCurrentSceneInitialData());
  };
  const auto answer = co_await CardApi::CustomSkill(baseCardModel->CardDataId(), keptSkills.AfterTicketPrice(),
                                                    keptSkills.keepSkillIdList, {}, ShowErrors(beginAnew));
  // An answer without a card counts as a failure too, as Present would have nothing new to show.
  if (!answer || !answer->cardData) co_return {Outcome::Failed};
  customizedCard = *answer->cardData;
  co_return {Outcome::Done};
}

// The first touch ends the animation, also one that came before the answer. The next one closes the result.
Routine SkillCustomizeController::Present() {
  auto& page = *skillCustomizeView;
  const auto result = Prefabs::Instantiate<View::CardCustomize::SkillCustomizeEffectView>(
      "Prefab/Varek/Card/SkillCustomizeEffect", skillCustomizeEffectConteiner.Get());
  // The result is built in advance but stays hidden until the animation has ended or been skipped.
  result->GetObject().SetActive(false);
  result->InitializeSkillCustomize(*baseCardModel, customizedCard);
  page.baseCardFrame->SwitchEffectMaterial(EffectType::GrowWeaponEffect);
  SoundManager::Instance()->Play(DefaultContainer::Resolve<ICommonSeConfig>()->SeSkillCustomizeAnimation());
  page.OnSetCustomizeAnimation(keptSkills);
  co_await UntilSkipped([&page] { return page.IsAnimationAtEnd(); });
  result->GetObject().SetActive(true);
  // The result stays for at least half a second, whatever the player touches.
  co_await Seconds(0.5f);
  co_await UntilSkipped();
}

}  // namespace Varek::Controller::CardCustomize
