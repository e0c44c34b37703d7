/*
 * Runs a result from closed book to visible card. GachaCardResultView holds the card's state:
 * SetOpenable arms its button, Open starts the clip, and SetUI fills in the pictures.
 * GachaBookResultView around it chooses the common or the rare look and drives the animator that
 * closes the book. The two share the rarity, which SetBook writes to the card and Open reads to
 * pick its trigger. A book has a row card or a single card, so code that serves both checks for
 * null.
 */
#include "game/view/gacha/animation/GachaBookResultView.h"

#include "common/core/SoundEventTrigger.h"
#include "game/config/gacha/GachaDefine.h"
#include "game/util/ViewUtil.h"
#include "game/view/common/LocalImageAssetProvider.h"

namespace Varek::View::Gacha {

// Accepts none, since effects and looks are set after creation and may be missing.
static void Show(const Ref<SceneObject>& object, bool isShown) {
  if (object) object->SetActive(isShown);
}

// One button does two jobs: the first click opens the book, and once Open has set the flag, a
// further click asks for the details.
void GachaResultOpenBookButton::Execute(IGachaEventHandler& controller) {
  const auto tile = GetComponentInParent<GachaCardResultView>();
  if (tile->IsRecycle()) {
    if (tile->Opened())
      controller.OnRecycleGachaResultDetailButtonClick(tile);
    else
      controller.OnRecycleGachaResultOpenBookButtonClick(tile);
  } else {
    if (tile->Opened())
      controller.OnGachaResultDetailButtonClick(tile);
    else
      controller.OnGachaResultOpenBookButtonClick(tile);
  }
}

void GachaResultDetailButton::Execute(IGachaEventHandler& controller) {
  controller.OnGachaResultDetailButtonClick(GetComponentInParent<GachaCardResultView>());
}

Ref<Animator> GachaCardResultView::GetAnimator() {
  // Looked up at first use and then kept.
  if (!animator) animator = GetComponentInParent<Animator>();
  return animator;
}

int GachaCardResultView::RecycleCurrentBookOrder() const {
  // Cards of the second round count on from the first: order 3 becomes MaxBooksPerScreen plus 3.
  // ResetRarity sets the flag.
  return static_cast<int>(currentOrder) + (twentyBooks ? GachaContext::MaxBooksPerScreen : 0);
}

void GachaCardResultView::SetOpenable() {
  opened = false;
  currentOrder = bookOrder;
  ShowCard(false);
  SetBookButton(true);
}

void GachaCardResultView::Open() {
  opened = true;
  // Reset turns the book's animator off, and SetBook leaves it off for a draw of one, so it is
  // switched on before the trigger.
  GetAnimator()->SetEnabled(true);
  GetAnimator()->SetTrigger(isRare ? GachaDefine::OpenRareBookTriggerParameterName
                                   : GachaDefine::OpenCommonBookTriggerParameterName);
  SoundEventTrigger::Play(CommonSeType::SeGachaBookOpen);
}

void GachaCardResultView::SetUI(const Pictures& cardResultImageDictionnary, const Varek::CardMstModel& card) {
  cardMstModel = card;
  detailButton->GetObject().SetActive(false);
  const auto picture = cardResultImageDictionnary.find(card->cardMstId);
  // A card without a picture in the dictionary gets the empty image and is shown all the same.
  cardImage->SetSprite(picture == cardResultImageDictionnary.end() ? LocalImageAssetProvider::GetEmptyImage()
                                                                   : picture->second);
  attributeImage->SetSprite(LocalImageAssetProvider::GetAttributeImage(card->attribute));
  rarityImage->SetSprite(LocalImageAssetProvider::GetRarityImage(card->rarity));
  ShowCard(true);
  // Has to follow ShowCard, which switches all three images on.
  if (card.IsArt()) attributeImage->GetObject().SetActive(false);
  Show(sRarityEffect, card.IsSRarity());
  Show(ssRarityEffect, card.IsOverSSRarity());
}

void GachaCardResultView::ShowCard(bool isShown) {
  for (const auto& image : std::initializer_list<Ref<Image>>{cardImage, attributeImage, rarityImage})
    image->GetObject().SetActive(isShown);
}

void GachaCardResultView::SetBookButton(bool enable) {
  detailButton->SetInteractable(enable);
  detailButton->SetEnabled(enable);
  // Stays visible even when disabled. SetUI is what hides the button.
  detailButton->GetObject().SetActive(true);
}

void GachaCardResultView::Reset() {
  isRare = false;
  SetOpenable();
  // SetOpenable has just armed the button, so this must come after it. A reset book can't be
  // clicked until SetOpenable is called again.
  SetBookButton(false);
}

void GachaCardResultView::ResetRarityEffect() {
  Show(sRarityEffect, false);
  Show(ssRarityEffect, false);
}

// Sets the look and the card's rarity together, so that they agree when the book opens. With
// isOneGacha the single card must exist, otherwise the row card.
void GachaBookResultView::SetBook(bool isRare, bool isOneGacha) {
  const auto tile = isOneGacha ? GachaOneCardResultView() : GachaCardResultView();
  tile->SetIsRare(isRare);
  if (isOneGacha) tile->ResetRarityEffect();
  Show(rareBookEffect, false);  // it begins anew
  Show(rareBookEffect, true);
  ShowBooks(!isRare, isRare);
  if (!isOneGacha) animator->SetEnabled(true);
}

// Rewinds to the initial state before setting the trigger, so the closing starts from there
// whatever the animator was doing. It works on the row card only, so it isn't for a draw of one.
void GachaBookResultView::Close(bool isRare) {
  animator->SetEnabled(true);
  animator->Rebind();
  animator->Play(GachaDefine::InitialStateName);
  animator->SetTrigger(isRare ? GachaDefine::CloseRareBookTriggerParameterName
                              : GachaDefine::CloseCommonBookTriggerParameterName);
  gachaCardResultView->ResetRarityEffect();
}

void GachaBookResultView::ChangeRarity() {
  Close(true);
  SetBook(true, false);
}

void GachaBookResultView::ChangeLastBookToRare() {
  // Switched off during the change, so that no half-changed book is seen. Switching it on again
  // also runs OnEnable.
  GetObject().SetActive(false);
  ChangeRarity();
  GetObject().SetActive(true);
}

// Prepares the same book for the second round of 22 cards: closed again, with the new rarity, and
// numbered after the first round.
void GachaBookResultView::ResetRarity(bool isRare) {
  GetObject().SetActive(false);
  Close(isRare);
  SetBook(isRare, false);
  gachaCardResultView->SetTwentyBooks(true);
  gachaCardResultView->GetObject().SetActive(true);
  GetObject().SetActive(true);
}

void GachaBookResultView::Reset() {
  animator->SetEnabled(false);
  for (const auto& tile : {GachaCardResultView(), GachaOneCardResultView()})
    if (tile) tile->Reset();
  // Neither look is shown until SetBook chooses one.
  ShowBooks(false, false);
}

void GachaBookResultView::ResetTransform() {
  // Undoes what the clips did to the roots of both looks. A look that isn't set yet is skipped.
  for (const auto& root : {rootCommonBook, rootRareBook}) {
    if (!root) continue;
    root->GetTransform().SetLocalStagePosition({});
    root->GetTransform().SetRotation(0);
    root->GetTransform().SetScale({1, 1});
  }
}

void GachaBookResultView::SetIphoneXView() {
  if (!Util::ViewUtil::IsIphoneX()) return;
  for (const auto& tile : {GachaCardResultView(), GachaOneCardResultView()})
    if (tile) tile->GetObject().GetTransform().SetLocalStagePosition({});
}

void GachaBookResultView::SetCommonBook(Ref<SceneObject> book, Ref<SceneObject> root) {
  commonBook = book;
  rootCommonBook = root;
}

void GachaBookResultView::SetRareBook(Ref<SceneObject> book, Ref<SceneObject> root, Ref<SceneObject> effect) {
  rareBook = book;
  rootRareBook = root;
  rareBookEffect = effect;
}

void GachaBookResultView::ShowBooks(bool isCommon, bool isRare) {
  Show(commonBook, isCommon);
  Show(rareBook, isRare);
}

void GachaBookResultView::OnEnable() {
  // Only books with a row card are closed here; a single one has none.
  if (gachaCardResultView) ForceClose();
}

}  // namespace Varek::View::Gacha
