/*
 * Shows one deck with its job, cards and numbers, and leads to the screens where they are changed.
 * All of them share one EquipmentEditWork, which Initialize takes from the initial data or
 * creates, and which travels along with each move. Views are filled from the caches of that work,
 * so a change has to refresh the caches before UpdateDeckCardView runs. Editing starts before a
 * selection screen is opened and ends when the player goes back from here. While limit break
 * weapons are being chosen, card clicks and the back key serve that choice instead.
 */
#include "game/controller/deck/DeckDetailController.h"

#include "game/config/LoadedConfig.h"
#include "game/controller/card/CardSelectModeController.h"
#include "game/controller/common/screen/ScreenActions.h"
#include "game/event_handler/card/CardDetailInitialData.h"
#include "game/event_handler/character/CharacterDetailInitialData.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/language/TextKey.h"
#include "game/model/user/UserModel.h"
#include "game/net/config/FeatureSections.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/deck/detail/DeckDetailPopups.h"
#include "game/view/job/JobBonusPopups.h"

namespace Varek::Controller::Deck {

using View::Card::ShowPart;
using Mode = CardSelectModeController::Mode;

SCENE("DeckDetail", DeckDetailController);

namespace {

constexpr TextKey takeOffMainText{21500}, takeOffSubText{21501}, effectHasEndedText{51252};

// Returns -1 for an id that is in no slot.
int IndexOf(const std::vector<int>& slots, int id) {
  const auto found = std::ranges::find(slots, id);
  return found == slots.end() ? -1 : static_cast<int>(found - slots.begin());
}

// That of the series which all four main protectors belong to.
Model::Skill::SkillMstModel SetEffectSkillOf(CardModels protectors) {
  std::erase(protectors, nullptr);
  if (protectors.size() < DeckModel::MaxMainProtectorCardCount) return {};
  // The size check above also guarantees that there is a first protector to ask.
  const int id = protectors.front()->SetEffectSeriesId();
  if (!std::ranges::all_of(protectors, [id](const auto& card) { return card->SetEffectSeriesId() == id; })) return {};
  const auto series = SetEffectSeriesMstModelRepository::GetContainsSetEffectSeriesId(id);
  return series ? Model::Skill::SkillMstModelRepository::GetBySkillId(series->skillMstId)
                : Model::Skill::SkillMstModel();
}

// EndEditing runs only when the routine is started. If the move is refused, the routine is dropped
// unstarted and editing goes on; the inner sequence is destroyed with it, which triggers its own
// refusal.
Routine AfterEndingEditing(Ptr<EquipmentEditWork> work, Routine transitionSequence) {
  work->EndEditing();
  co_await transitionSequence;
}

}  // namespace

void DeckDetailController::Initialize(const BaseInitialData& data) {
  auto* given = data.As<InitialData>();
  if (!given) return;
  initialData = data;
  // A work that comes with the data is used as it is, with the changes it already holds. Only a
  // new one is told which deck and character to take.
  if (!given->Work) {
    given->Work = MakePtr<EquipmentEditWork>();
    given->Work->SetDeckDataId(given->deckDataId);
    given->Work->SetCharacterDataId(given->characterDataId);
  }
  work = given->Work;
  // The tabs and tool buttons depend on a kind of slots, so a caller that names none gets the main
  // weapons.
  if (given->editType == DeckSlotType::None) given->editType = DeckSlotType::MainWeapon;
}

void DeckDetailController::Tell(std::string message, Callback<> okAct) {
  OnShowPopup(CommonOKPopupName,
              GeneralPopupView::InitData{.description = std::move(message), .okAct = std::move(okAct)});
}

// Everything that depends on the cards is drawn again from the work: status, totals, details,
// slots and tool buttons. The avatar isn't, so a change of the first main weapon needs ShowAvatar
// as well.
void DeckDetailController::UpdateDeckCardView() {
  using enum Model::Card::JobAwakeningAbilityEffectType;
  const auto totals = deckEditingControllerExtension->CreateDeckModel(*work);
  page->deckStatusParts->SetDeckDetailViewType(*totals);
  // The awakening totals are handed to the work too, as the power popup asks the work and not the
  // page for its totals.
  for (const auto stat : {Attack, MagicAttack, Defence, MagicDefence})
    work->SetAwakeningAbilityTotalValue(stat, *totals);

  DeckEquipment deck{.supportJobs = work->SupportCharacterModelsCache()};
  for (const DeckSlotKind& kind : DeckSlotKind::OfCards()) deck.cards[kind.type] = work->CardModelsCacheOf(kind.type);
  const UserModel& user = *work->UserModelCache();
  // The details must be filled first, because the next call moves the deck away.
  page->deckDetailParts->Initialize(deck, SetEffectSkillOf(work->MainProtectorCardModelsCache()), user);
  page->deckSetCardParts->Initialize(std::move(deck), user, work->MainWeaponLimitBreakCardIds(),
                                     work->SubWeaponLimitBreakCardIds());
  ManageToolButtons();
}

void DeckDetailController::ShowJob() {
  const auto job = work->MainJob();
  // The page is only told whether there are valid effects. Their list is fetched anew on the
  // click, when some may have ended.
  const auto effects = CharacterAbilitySpecialEffectMstModelRepository::GetValidByCharacterMstId(job->CharacterMstId());
  page->characterParts->Initialize(*job, SpineCharacterModel()->Name(), !effects.empty(), IsMultipleCharacter());
  page->characterParts->jobDetailButton->Initialize(job, work->MultipleCharacterMstId());
  ShowAvatar();
}

void DeckDetailController::ShowAvatar() {
  // The avatar holds the weapon of the first main slot, or none when there are no weapons.
  const auto& weapons = work->MainWeaponCardModelsCache();
  page->characterParts->ShowAvatar(SpineCharacterModel(), weapons.empty() ? nullptr : weapons.front());
}

void DeckDetailController::ShowNumbers() {
  page->deckSetCardParts->SwitchView(listSettings->Current().cardNumberViewType, EditType());
}

// On a weapon tab of either side exactly one of the two limit break buttons is shown: the normal
// one if there is capacity and a fitting weapon, else the grey one. With a capacity of 0 it is the
// grey one. Other tabs show neither.
void DeckDetailController::ManageToolButtons() {
  const bool showsWeapons = DeckSlotKind::Of(EditType()).cardType == CardType::Weapon;
  const bool canChoose = showsWeapons && LimitBreakCapacity() > 0 && HasLimitBreakWeapon();
  ShowPart(page->selectLimitBreakSkillButtonNormal, canChoose);
  ShowPart(page->selectLimitBreakSkillButtonGrayedOut, showsWeapons && !canChoose);
  ShowPart(page->mainWeaponPowerDataPopupButton,
           EditType() == DeckSlotType::MainWeapon &&
               Config::LoadedConfig::Get<Net::Http::Config::JobConfig>().isReleasedJobAwakening);
}

void DeckDetailController::OnChangeTypeTab(DeckSlotType deckDetailModelType) {
  // The type is set first because the calls below ask EditType(). The list settings must likewise
  // be loaded before ShowNumbers reads the current ones.
  Data().editType = deckDetailModelType;
  listSettings->Load(CardPageType::DeckDetail, DeckSlotKind::Of(EditType()).ListObjectType());
  if (EditType() == DeckSlotType::MainSupport) {
    page->cardHeaderParts->SetNumberValueButtonActive(false);
    page->cardHeaderParts->SetNumberValueChangeButtonToggleOn(false);
  }
  ShowNumbers();
  ManageToolButtons();
  page->deckDetailParts->ShowTab(EditType());
}

// Editing has to be on before the selection screen gets the work, so moves to such screens go
// through here and not straight to OnTransitionSceneStart.
void DeckDetailController::EditOn(SceneType scene, const BaseInitialData& data) {
  work->StartEditing();
  OnTransitionSceneStart(std::string(NameOf(scene)), data);
}

// An empty slot tells its place instead of a master.
void DeckDetailController::OnClickCard(int cardMstId, int cardDataId, Ref<Component>) {
  if (pageSelectLimitBreakParts) return OnSelectLimitBreakCard(cardDataId);
  // The target index tells the selection screen which slot was meant. For an empty slot the
  // arguments 3 and 0 give 3. For a card the slots of the current tab are searched, so 12 in 11,
  // 12, 13 gives 1.
  work->SetTargetIndex(cardDataId == 0 ? cardMstId : IndexOf(work->GetDeckCardDataIdsOf(EditType()), cardDataId));
  const CardSelectionInitialData single{.baseCardDataId = cardDataId,
                                        .Work = work,
                                        .pageType = CardSelectionInitialData::PageOf(EditType()),
                                        .characterMstId = work->MainJob()->CharacterMstId(),
                                        .deckCost = DeckEditingControllerExtension::MainWeaponCost(*work)};
  // The stored mode decides between choosing one card and several. The data for several is derived
  // from that for one, so both start from the same slot and character.
  const Mode mode = CardSelectModeController::StoredMode();
  if (mode == Mode::Single) EditOn(SceneType::CardSelection, single);
  if (mode == Mode::Multi)
    EditOn(SceneType::DeckMultiCardSelection, single.deckMultiCardSelectionControllerInitialData());
}

void DeckDetailController::OnClickSupportJob(int index, Ptr<CharacterModel> job) {
  const SupportJobSelectInitialData single{.work = work,
                                           .selectSupportCharacterMstId = job ? job->CharacterMstId() : 0};
  // With a job in the slot its place is searched among the support jobs, and the given index
  // counts only for an empty one.
  work->SetTargetIndex(job ? IndexOf(work->DeckSupportJobMstIds(), job->CharacterMstId()) : index);
  const Mode mode = CardSelectModeController::StoredMode();
  if (mode == Mode::Single) EditOn(SceneType::SupportJobSelection, single);
  if (mode == Mode::Multi)
    EditOn(SceneType::DeckMultiSupportJobSelection, single.deckMultiSupportJobSelectControllerInitialData());
}

void DeckDetailController::OnChangeCharacter() {
  EditOn(SceneType::DeckJobSelection, DeckJobSelectInitialData{.work = work});
}

void DeckDetailController::OnMultipleSelectButtonClick() {
  EditOn(SceneType::MultipleJobSelection, MultipleJobSelectInitialData{work});
}

void DeckDetailController::OnPressCard(int cardMstId, int cardDataId, Ref<Component>) {
  // An empty slot has no card to show, and its cardMstId is a place and not a master.
  if (cardDataId == 0) return;
  // The callback holds the work itself and not this screen, so it stays valid for as long as the
  // detail screen keeps it.
  const auto onProtectChanged = [work = work](int id, bool isProtect) { work->FindCard(id)->SetIsProtect(isProtect); };
  // This screen isn't unloaded but waits inactive below the details, and becomes active again when
  // they are left.
  OnAliveTransitionSceneStart("CardDetail", CardDetailInitialData{.cardMstId = cardMstId,
                                                                  .cardDataId = cardDataId,
                                                                  .onProtectChanged = onProtectChanged,
                                                                  .cardModelList = work->CardModelsCacheOf(EditType()),
                                                                  .work = work});
}

void DeckDetailController::OnPressDeckDetailCharacter(Ptr<CharacterModel> job, int multipleCharacterMstId) {
  if (!job) return;
  OnAliveTransitionSceneStart("CharacterDetail",
                              CharacterDetailInitialData{.characterMstId = job->CharacterMstId(),
                                                         .characterDataId = job->CharacterDataId(),
                                                         .multipleCharacterMstId = multipleCharacterMstId,
                                                         .Work = work});
}

void DeckDetailController::OnResetDeckCard() {
  work->StartEditing();
  OnShowPopup(CommonQuestionPopupName,
              GeneralPopupView::InitData{.description = IsSubDeck() ? takeOffSubText() : takeOffMainText(),
                                         .okAct = [this] { TakeOffAll(IsSubDeck()); },
                                         .isAndroidBackEnable = true});
}

// Clears the slots of one side and leaves the other as it is. The limit break choice of that side
// goes too, since it names weapons that are no longer in the deck.
void DeckDetailController::TakeOffAll(bool isSubDeck) {
  for (const DeckSlotKind& kind : DeckSlotKind::All())
    if (kind.isSubDeck == isSubDeck) work->ClearEquipmentIdsOf(kind.type);
  work->LimitBreakCardIds(isSubDeck).clear();
  // The view reads the cached models, so without this refresh it would still draw the cards just
  // taken off.
  work->RefreshAllModelsCaches();
  UpdateDeckCardView();
  // The avatar carries a main weapon, so taking off the sub deck doesn't change it.
  if (!isSubDeck) ShowAvatar();
}

void DeckDetailController::OnResetDeckName() {
  work->SetDeckName(StoredName());
  // The text is read back from the work, so that the input field and the deck agree on the name.
  page->titleInput->SetText(work->DeckName());
}

void DeckDetailController::OnMainWeaponPowerDataPopupButtonClick() {
  // The deck model is built anew for the added powers, while the ability totals come from the
  // work, where UpdateDeckCardView put them.
  const auto totals = deckEditingControllerExtension->CreateDeckModel(*work);
  OnShowPopup("DeckMainWeaponPowerDataPopup",
              DeckMainWeaponPowerDataPopup::InitData{
                  work->TotalAttackAwakeningAbilityValue(), work->TotalMagicAttackAwakeningAbilityValue(),
                  work->TotalDefenceAwakeningAbilityValue(), work->TotalMagicDefenceAwakeningAbilityValue(),
                  totals->awakeningAbilityAddAttackPower(), totals->awakeningAbilityAddMagicAttackPower(),
                  totals->awakeningAbilityAddDefencePower(), totals->awakeningAbilityAddMagicDefencePower()});
}

void DeckDetailController::OnClickJobConfirmGvgSpecialEffectButton() {
  const int characterMstId = work->MainJob()->CharacterMstId();
  const auto valid = CharacterAbilitySpecialEffectMstModelRepository::GetValidByCharacterMstId(characterMstId);
  // An effect can end while the page is open. Then the player is told so, and OK switches the
  // button off, as it has nothing left to show.
  if (valid.empty())
    return Tell(effectHasEndedText(), [this] { page->characterParts->SetConfirmGvgSpecialEffectButton(false); });
  OnShowPopup("JobConfirmGvgSpecialEffectPopupParts",
              JobConfirmGvgSpecialEffectPopupParts::InitData{
                  CardPageType::DeckDetail, work->MainJob(),
                  Model::Mst::CharacterAbilityMstModelRepository::GetByMstId(characterMstId), valid});
}

// The base's way back comes through here as well, so the deck is checked once.
void DeckDetailController::PreTransitionSequence(const std::string& sceneName, Routine transitionSequence) {
  // Only the way back ends editing; a move forward to a selection screen must leave it on. Without
  // initial data there is no work to end it for.
  if (isGoingBack && work) transitionSequence = AfterEndingEditing(work, std::move(transitionSequence));
  deckEditingControllerExtension->PreTransitionSequence(work, sceneName, std::move(transitionSequence));
}

void DeckDetailController::OnTransitionSceneBackStart() {
  // The base calls PreTransitionSequence before it returns, so the flag needs to hold only during
  // this call. Left on, it would make the next move forward end editing as well.
  isGoingBack = true;
  BaseController::OnTransitionSceneBackStart();
  isGoingBack = false;
}

// The order decides who gets the key: a blocking mask first, then ConfirmMessage, then the base,
// unless limit break weapons are being chosen. During that choice a popup with its own key action
// still goes to the base.
void DeckDetailController::OnPressAndroidBackKey() {
  if (IEventMask::Instance()->BlocksBackKey()) return;
  const auto popup = GetCurrentPopupView();
  if (ConfirmMessage(*this, popup)) return;
  if (!pageSelectLimitBreakParts || (popup && popup->androidBackKeyAction))
    return BaseController::OnPressAndroidBackKey();
  // During the choice a popup that allows the back key is closed like the shortage question,
  // without leaving the choice through OnCancel.
  if (popup && popup->isAndroidBackEnable) return OnHideLimitBreakShortageConfirmPopup(popup, {}, {});
  OnCancel();
}

}  // namespace Varek::Controller::Deck
