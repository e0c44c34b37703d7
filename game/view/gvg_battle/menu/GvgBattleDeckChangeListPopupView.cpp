/*
 * Lets the player change to another set of cards during a guild battle or on its eve. SetData
 * checks the member and builds a row for each set; a tap on a row leads to SelectDeck, which marks
 * it, arms the OK button and writes the question. The OK button then passes the id to the battle
 * state and closes the popup. OnUpdate turns a free change into a paid one when the battle starts.
 */
#include "game/view/gvg_battle/menu/GvgBattleDeckChangeListPopupView.h"

#include "engine/core/scene/SceneManager.h"
#include "engine/data/Format.h"
#include "game/config/TextColorConfig.h"
#include "game/data/gvg_battle/GvgBattleDataManager.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/model/gvg_battle/GvgBattleGuildMemberModel.h"
#include "game/model/gvg_battle/GvgBattleModel.h"
#include "game/util/PlayerText.h"
#include "game/view/common/Copies.h"

namespace Varek::View::GvgBattle {

using GuildMembers = Model::GvgBattle::GvgBattleGuildMemberModelRepository;

PREFAB("Popup/GvgBattleUIVer2/DeckChangeListPopup", GvgBattleDeckChangeListPopupView);

using Data::GvgBattle::GvgBattleDataManager;
using Data::GvgBattle::GvgBattleDeckRecord;
using Model::GvgBattle::GvgBattleModelRepository;

// --- A set

void GvgBattleDeckParts::Init(const GvgBattleDeckRecord& deckRec, const Ptr<CharacterModel>& characterModel,
                              bool isCurrent, const SpecialEffects& characterAbilitySpecialEffectMstList,
                              Callback<int> onTap) {
  deckDataId = deckRec.deckDataId;
  // Shown only if a base character is given and differs: base 5 with character 7 shows it, base 5
  // with 5 or base 0 doesn't.
  personaMark->GetObject().SetActive(deckRec.baseCharacterMstId >= 1 &&
                                     deckRec.baseCharacterMstId != deckRec.characterMstId);
  deckNameValueText->SetText(deckRec.deckName);
  DeckGvgMainIcon->SetActive(deckRec.isMainDeck);
  DeckGvgSubIcon->SetActive(!deckRec.isMainDeck);
  DeckGvgUsedIcon->SetActive(isCurrent);
  deckTotalPowerValueText->SetText(ToStringExtand::ToStringWithComma(deckRec.totalPower));
  deckJobParts->Initialize(characterModel, deckRec.characterLevel, deckRec.characterMaxLevel,
                           characterAbilitySpecialEffectMstList);
  // The id is read from the row at the time of the tap.
  selectButton->onClick.Add([this, onTap = std::move(onTap)] { onTap(deckDataId); });
  SetSelected(false);
}

void GvgBattleExecuteDeckChangeButtonView::Execute(EventHandler::GvgBattle::IGvgBattleStateEventHandler& state) {
  // 0 means that no set can be confirmed; SelectDeck sets it when the SP don't suffice.
  if (deckDataId == 0) return;
  // Set back to 0 at once, so that a second tap while the popup closes sends nothing.
  state.OnExecuteDeckChange(std::exchange(deckDataId, 0));
  CurrentScreen::HidePopup(GetComponentInParent<PopupView>());
}

// --- The popup

bool GvgBattleDeckChangeListPopupView::SetData(const BaseInitialData& data) {
  const auto* given = data.As<InitialData>();
  // Data of another type and unknown members are refused here, because ShowSp and HasEnoughSp use
  // the member they look up without asking again.
  if (!given || !GuildMembers::FindByUserId(given->userId)) return false;
  initialData = *given;
  SetData();
  return true;
}

bool GvgBattleDeckChangeListPopupView::HasEnoughSp() const {
  // Exactly the cost is enough.
  return GuildMembers::FindByUserId(initialData.userId)->gvgSp >=
         GvgBattleModelRepository::FindCurrent().DeckChangeUsedSp();
}

std::string GvgBattleDeckChangeListPopupView::Brown(const std::string& text) {
  return Format(TextColorConfig::TextInlineColor, TextColorConfig::GetHtmlColor(TextColorConfig::TextColor::Brown),
                text);
}

// The battle may begin while the player chooses: from then on a change costs SP.
void GvgBattleDeckChangeListPopupView::OnUpdate() {
  if (!initialData.isEve || !GvgBattleModelRepository::FindCurrent().IsGvgStarted()) return;
  // Cleared first, so that this runs once and the calls below already reckon with the paid change.
  initialData.isEve = false;
  ShowSp();
  // Writes the question again with the cost and checks the SP anew for a set that was already
  // chosen.
  if (chosenDeckId != 0) SelectDeck(chosenDeckId);
}

void GvgBattleDeckChangeListPopupView::ShowSp() {
  const std::string sp = std::to_string(GuildMembers::FindByUserId(initialData.userId)->gvgSp),
                    cost = std::to_string(GvgBattleModelRepository::FindCurrent().DeckChangeUsedSp());
  // If the SP fall short, both numbers turn brown: 30 against a cost of 50 does it, 50 against 50
  // doesn't.
  const bool isEnough = HasEnoughSp();
  nowSpValueText->SetText(isEnough ? sp : Brown(sp));
  necessarySpValueText->SetText(!isEnough ? Brown(cost) : initialData.isEve ? "0" : cost);
}

void GvgBattleDeckChangeListPopupView::SetData() {
  const auto& store = GvgBattleDataManager::Instance();
  ShowSp();
  descriptionText->SetText("");
  // Pointers let the sets be sorted for display while the store keeps its own order. They are used
  // only within this call.
  std::vector<const GvgBattleDeckRecord*> decks;
  for (const auto& deck : store.gvgBattleDeck) decks.push_back(&deck);
  // Main sets come first, and both groups keep the order of the store: sub A, main B, sub C become
  // B, A, C.
  std::ranges::stable_partition(decks, &GvgBattleDeckRecord::isMainDeck);
  const int current = store.deckChangeInfo ? store.deckChangeInfo->currentDeckDataId : 0;
  for (const auto* deck : decks) {
    deckPartsList.push_back(AddCopy(Ref<GvgBattleDeckParts>(deckChangePartsPrefab), content->Content().Get()));
    // The job shown is that of the base character, if there is one, else the character's own.
    const int job = deck->baseCharacterMstId >= 1 ? deck->baseCharacterMstId : deck->characterMstId;
    deckPartsList.back()->Init(*deck, CharacterModelRepository::GetByCharacterMstId(job), deck->deckDataId == current,
                               initialData.characterAbilitySpecialEffectMstList,
                               {this, &GvgBattleDeckChangeListPopupView::SelectDeck});
  }
}

void GvgBattleDeckChangeListPopupView::SelectDeck(int deckDataId) {
  const auto& store = GvgBattleDataManager::Instance();
  const int current = store.deckChangeInfo ? store.deckChangeInfo->currentDeckDataId : 0;
  // A tap on the set in use changes nothing: an earlier choice stays marked and can still be
  // confirmed.
  if (deckDataId == current) return;
  // Kept even if the SP don't suffice, so that OnUpdate can go through the choice again.
  chosenDeckId = deckDataId;
  for (const auto& row : deckPartsList) row->SetSelected(row->DeckDataId() == deckDataId);
  const bool isEnough = HasEnoughSp();
  OkOffButton->GetObject().SetActive(!isEnough);
  // With the id 0 the button does nothing when tapped.
  OkOnButton->SetId(isEnough ? deckDataId : 0);
  if (!isEnough)
    return descriptionText->SetText(
        Brown(LocalizationManager::Localize(21366, "セット変更に必要なSPが不足しています。")));

  const auto nameOf = [&](int id) {
    const auto deck = std::ranges::find(store.gvgBattleDeck, id, &GvgBattleDeckRecord::deckDataId);
    // An id that the store doesn't hold gives an empty name instead of reading past the end.
    return Brown(deck == store.gvgBattleDeck.end() ? "" : WithoutEffect(deck->deckName));
  };
  const int sp = GvgBattleModelRepository::FindCurrent().DeckChangeUsedSp();
  const std::string cost = std::to_string(sp) + LocalizationManager::SetSpTextByLocalize();
  // The question is put together in order: free or at what cost, the present set, the new one.
  descriptionText->SetText((initialData.isEve ? LocalizationManager::Localize(22847, "SPを消費せずに、")
                                              : Brown(cost) + LocalizationManager::Localize(22849, "を消費して、")) +
                           nameOf(current) + LocalizationManager::LocalizeScript("を\n") + nameOf(deckDataId) +
                           LocalizationManager::Localize(21369, "に変更します。よろしいですか？"));
}

}  // namespace Varek::View::GvgBattle
