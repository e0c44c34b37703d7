/*
 * Announces a released job with a text, the character's large art and an OK button that stays
 * locked for the first second. Open copies the view, fills it and then activates it, while
 * ShowJobReleaseResult activates it first and then fills it and stores the drawn record. SetUI
 * starts the setup of the art, whose callback puts it on the right sorting layer. Disabling the
 * view stops that setup and removes the art, so SetUI has to run again before a later showing has
 * any.
 */
#include "game/view/common/prize/ResultJobReleaseView.h"

#include "common/core/SoundEventTrigger.h"
#include "engine/data/Format.h"
#include "engine/stage/Sorting.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/global/language/LocalizationManager.h"
#include "game/util/ViewUtil.h"

namespace Varek::View::Common {

namespace {
constexpr int spineLSortingLayer = 10;
constexpr float timeBeforeCanSkip = 1;
}  // namespace

std::string ResultJobReleaseView::descriptionTextStr() {
  return LocalizationManager::Localize(21548, "{0}\nを解放しました。");
}

Ref<ResultJobReleaseView> ResultJobReleaseView::Open(const Ref<ResultJobReleaseView>& original, SceneObject& popupParts,
                                                     CharacterModelPtr characterModel) {
  constexpr float beyondInsets = -145;
  const auto view = Instantiate(original, &popupParts);
  // If the copy is still inactive here, SetUI starts no lock on OK; the activation that follows
  // does so through OnEnable.
  view->SetUI({}, std::move(characterModel));
  view->GetObject().SetActive(true);
  if (Util::ViewUtil::IsIphoneX()) view->GetObject().GetTransform().Stretch(0, 0, beyondInsets, beyondInsets);
  return view;
}

void ResultJobReleaseView::OnCreate() {
  okButton->onClick.Add([this] {
    // Without a drawn record this handler sends nothing, which also keeps the dereference below
    // valid.
    if (!gachaRecord) return;
    CurrentScreen::Send<EventHandler::Common::IGachaJobReleaseEventHandler>(
        [this](auto& screen) { screen.OnJobReleaseConfirmButtonClick(cardMstModel, *gachaRecord); });
  });
}

void ResultJobReleaseView::SetUI(const Model::Card::CardMstModel& card, CharacterModelPtr characterModel,
                                 const std::string& layer) {
  cardMstModel = card;
  descriptionText->SetText(Format(descriptionTextStr(), characterModel->Name()));
  // An empty layer keeps the one set before. It has to be stored ahead of Setup, because the
  // callback reads the member when it runs.
  if (!layer.empty()) spineUILayer = layer;
  if (GetObject().IsActive()) StartTask(AllowOkLater());
  characterSpineL->Setup(characterModel, false, false,
                         Guarded(this, [this](auto) { SetSortingLayerAndOrder(spineUILayer, spineLSortingLayer); }));
}

void ResultJobReleaseView::ShowJobReleaseResult(const Model::Card::CardMstModel& card, CharacterModelPtr characterModel,
                                                const Data::Gacha::GachaDetailLogRecord& record) {
  GetObject().SetActive(true);
  SetUI(card, std::move(characterModel), "MainUI");
  gachaRecord = record;
}

void ResultJobReleaseView::SetSortingLayerAndOrder(const std::string& sortingLayerName, int orderInLayer) {
  const auto figure = characterSpineL->GetComponentInChildren<Figure>(true);
  const auto layer = LayerNamed(sortingLayerName);
  // Without a figure among the children, or without a layer for the name, the sorting stays as it
  // is.
  if (figure && layer) Sorting::Put(figure->GetObject(), *layer, orderInLayer);
}

void ResultJobReleaseView::SetBackgroundImageScaleForStepupGachaBonus() {
  backgroundSpriteTransform->GetTransform().SetScale(backgroundSpriteLocalScale);
}

void ResultJobReleaseView::OnEnable() {
  SoundEventTrigger::Play(CommonSeType::SeGachaJobReleasePopup);
  StartTask(AllowOkLater());
}

// Runs on each enabling, and again when SetUI fills a view that is already active.
Routine ResultJobReleaseView::AllowOkLater() {
  okButton->SetInteractable(false);
  co_await Seconds(timeBeforeCanSkip);
  okButton->SetInteractable(true);
}

void ResultJobReleaseView::OnDisable() {
  if (!characterSpineL) return;
  // The setup is stopped before the children go, so that it can't add new art after they have been
  // cleared.
  characterSpineL->StopSetupRoutine();
  for (auto* art : characterSpineL->GetObject().Children()) art->Destroy();
}

}  // namespace Varek::View::Common
