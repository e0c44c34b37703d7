/*
 * Shows whether a deck benefits from a stage's bonus weapons, and lists those bonuses in a popup.
 * The button view picks one of two faces, on or off, or hides both, and gives both the same deck.
 * The popup stores its InitData in SetData; DoShow then loads the deck's slots and the player's
 * cards, adds one row per bonus, and only afterwards lets the base class show the popup. SetData
 * has to come before DoShow, because loading starts from the stored deck.
 */
#include "game/view/quest_out_battle/WeaponSpecialEffectViews.h"

#include "common/core/ObjectExtension.h"
#include "framework/common/KorvoCoroutine.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/global/CommonUITools.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/LocalizeUtils.h"
#include "game/global/language/TextKey.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/character/CharacterModel.h"
#include "game/model/deck/DeckRepositories.h"
#include "game/view/common/LocalImageAssetProvider.h"

namespace Varek::View::QuestOutBattle {

PREFAB("Prefab/Varek/CommonPopup/WeaponSpecialEffectListPopup", WeaponSpecialEffectPopupView);

namespace {

constexpr int adds = 1, multiplies = 2;

// Both text helpers ask this first, so an unknown type ends in a warning and an empty string
// instead of a wrong label.
bool IsKnownBonus(int bonusType) {
  if (bonusType == adds || bonusType == multiplies) return true;
  Log::Warning("invalid bonus type : {}", bonusType);
  return false;
}

}  // namespace

void WeaponSpecialEffectButtonView::SetUI(const Deck& deck,
                                          const std::vector<QuestUnitCardBonusRewardModel>& bonusList) {
  // The empty optional hides both faces, so the deck is neither read nor handed on. Past this line
  // the deck is dereferenced and must be set.
  if (bonusList.empty()) return Show(std::nullopt);
  SetDeckModel(deck);
  Show(deck->SpecialWeaponEffect());
}

void WeaponSpecialEffectButtonView::SetUIForGve(const Deck& deck,
                                                const std::optional<std::vector<int>>& bonusCharacterMstIds) {
  // A missing list leaves both faces as they were. An empty one differs: nothing matches and the
  // off face appears.
  if (!bonusCharacterMstIds) return;
  SetDeckModel(deck);
  const auto& job = deck->CharacterModel();
  // A deck without a job counts as no match, so it gets the off face rather than none.
  Show(job && std::ranges::count(*bonusCharacterMstIds, job->CharacterMstId()));
}

void WeaponSpecialEffectButtonView::SetDeckModel(const Deck& deck) {
  weaponSpecialEffectOnButton->SetDeckModel(deck);
  weaponSpecialEffectOffButton->SetDeckModel(deck);
}

// An empty optional equals neither true nor false, so both comparisons fail and both faces go
// dark. With true or false exactly one face is active.
void WeaponSpecialEffectButtonView::Show(std::optional<bool> isOn) {
  weaponSpecialEffectOnButton->GetObject().SetActive(isOn == true);
  weaponSpecialEffectOffButton->GetObject().SetActive(isOn == false);
}

void WeaponSpecialEffectItemDescriptionView::SetUI(const CardMstModel& card) {
  cardNameText->SetText(card->name);
  attributeImage->SetSprite(LocalImageAssetProvider::GetAttributeImage(card->attribute));
  weaponTypeImage->SetSprite(LocalImageAssetProvider::GetCardDetailTypeSmallImage(card->cardDetailType));
}

void WeaponSpecialEffectItemContentView::SetUI(const QuestUnitCardBonusRewardModel& bonus) {
  // The postfix replacement runs on the finished line, so it also sees the inserted names and
  // values, not just the pattern.
  const auto write = [](Text& line, const std::string& pattern, const auto&... values) {
    line.SetText(LocalizeUtils::ReplacePostfixString(Format(pattern, values...)));
  };
  write(*mainText, LocalizationManager::LocalizeScript("{0}により{1}が{2}する"), bonus.bonusItemName,
        bonus.bonusItemNumName, GetBonusTypeStr(bonus.bonusType));
  write(*firstStepText, LocalizationManager::LocalizeScript("初期段階：{0} {1}"), bonus.bonusItemNumName,
        GetBonusEffectStr(bonus.bonusType, bonus.addBonus));
  write(*lastStepText, LocalizationManager::LocalizeScript("最終段階：{0} {1}"), bonus.bonusItemNumName,
        GetBonusEffectStr(bonus.bonusType, bonus.addWhenMaxLimitBreak));
}

std::string WeaponSpecialEffectItemContentView::GetBonusTypeStr(int bonusType) {
  if (!IsKnownBonus(bonusType)) return "";
  return bonusType == multiplies ? "UP" : LocalizationManager::LocalizeScript("プラス");
}

std::string WeaponSpecialEffectItemContentView::GetBonusEffectStr(int bonusType, float bonusValue) {
  if (!IsKnownBonus(bonusType)) return "";
  // Only the number is coloured; the sign or suffix stays outside the colour. With the
  // untranslated pattern and a culture that writes a decimal point, type 2 with 1.5 reads "1.5倍"
  // and type 1 with 3 reads "+3".
  return Format(bonusType == multiplies ? LocalizationManager::LocalizeScript("{0}倍") : "+{0}",
                WithColor(FormatNumber(bonusValue, "G", ToStringExtand::PlayersCulture()), "#B42F00"));
}

void WeaponSpecialEffectItemView::SetUI(const QuestUnitCardBonusRewardModel& bonus, const CardMstModel& card,
                                        WeaponSpecialEffectState state) {
  effectTitleText->SetText(bonus.bonusTitle);
  weaponSpecialEffectItemContentView->SetUI(bonus);
  // The description is switched both ways, so the row is right whether or not it has a card. The
  // card is read only after the null check below.
  weaponSpecialEffectItemDescriptionView->GetObject().SetActive(static_cast<bool>(card));
  SetState(state);
  if (!card) return;
  weaponSpecialEffectItemDescriptionView->SetUI(card);
  SetObjectView(card);
}

void WeaponSpecialEffectItemView::SetObjectView(const CardMstModel& card) {
  objectPartView->SetData(static_cast<int>(ObjectType::Card), card->cardMstId, 1);
  objectPartView->Instantiate(ObjectPartView::ObjectImageSize::M);
}

// Equipped has neither mask nor words. The two unequipped states have both, and None gets the mask
// alone, since its cover text stays empty.
void WeaponSpecialEffectItemView::SetState(WeaponSpecialEffectState state) {
  using enum WeaponSpecialEffectState;
  std::string cover;
  if (state == InInventoryButNotEquipped) cover = LocalizationManager::LocalizeScript("デッキに入っていません");
  if (state == NotInInventory) cover = LocalizationManager::LocalizeScript("持っていません");
  blackForegroundText->SetText(cover);
  blackForegroundText->GetObject().SetActive(!cover.empty());
  blackForegroundMask->GetObject().SetActive(state != Equipped);
}

bool WeaponSpecialEffectPopupView::SetData(const BaseInitialData& data) {
  // Data of another type yields null; the popup then keeps what it had and reports failure.
  const auto* given = data.As<InitData>();
  if (given) initData = *given;
  return given;
}

void WeaponSpecialEffectPopupView::DoShow(SceneObject& container, Callback<> action, float delay) {
  // This runs after loading ends, possibly long after DoShow has returned, so action and delay are
  // captured by copy and the container through a Ref.
  const auto show = [=, this, container = Ref(&container)](bool isBuilt) {
    // The explicit PopupView:: calls the base version directly; a plain DoShow would come back to
    // this override and load everything again.
    if (isBuilt) return PopupView::DoShow(*container, action, delay);
    // Loading failed, so the popup is never shown and the current screen is told to hide it at
    // once.
    CurrentScreen::Send<EventHandler::Common::IPopupHideEventHandler>(
        [this](auto& screen) { screen.OnHidePopupImmediate(this); });
  };
  KorvoCoroutine::Process(SetScrollView(), Guarded(this, show));
}

RoutineOf<bool> WeaponSpecialEffectPopupView::SetScrollView() {
  // Taken before the first wait and tested after the last one. Between the two, no member of the
  // popup is touched, because it may have gone away while the routine was suspended.
  const auto self = Ref(this);
  constexpr auto tell = CommonUITools::ShowErrorPopup;
  const auto slots = co_await DeckDetailModelRepository::GetDeckDetailModelList(initData.deckModel->DeckDataId(), tell);
  if (!slots) co_return false;
  const auto cards = co_await CardModelRepository::GetCardModelList(tell);
  if (!cards || !self) co_return false;

  const Cards owned = CardModelRepository::FilterModelByCardType(*cards, CardType::Weapon);
  // Starts as a copy of the owned weapons and drops each one that no slot refers to by card data
  // id. With owned weapons 11, 12 and 13 and slots holding 12 and 40, only 12 remains; 40 is not
  // among the owned weapons and is ignored.
  Cards equipped = owned;
  std::erase_if(equipped, [&](const auto& card) {
    return std::ranges::none_of(*slots, [&](const auto& slot) { return slot->cardDataId == card->CardDataId(); });
  });
  const auto& masters = initData.cardMstList;
  for (const auto& bonus : initData.questUnitCardBonusRewardModel) {
    // Rows follow the order of the bonus list. A bonus whose card is not among the masters passes
    // an empty model, which the row takes as words only.
    const auto card =
        std::ranges::find(masters, bonus.cardUniqueId, [](const auto& each) { return each->cardUniqueId; });
    AddWeaponSpecialEffectItemView(bonus, card == masters.end() ? CardMstModel() : *card,
                                   GetWeaponSpecialEffectState(equipped, owned, bonus.cardUniqueId));
  }
  co_return true;
}

// The equipped list is tested first because its cards are also in the full list; the other way
// round, an equipped weapon would be reported as merely owned. The comparison uses the unique id,
// so one equipped copy is enough even when further copies lie unused.
WeaponSpecialEffectState WeaponSpecialEffectPopupView::GetWeaponSpecialEffectState(const Cards& mainWeaponCardModelList,
                                                                                   const Cards& allWeaponCardModelList,
                                                                                   int cardUniqueId) {
  using enum WeaponSpecialEffectState;
  const auto isWanted = [&](const auto& card) { return card->CardUniqueId() == cardUniqueId; };
  if (std::ranges::any_of(mainWeaponCardModelList, isWanted)) return Equipped;
  return std::ranges::any_of(allWeaponCardModelList, isWanted) ? InInventoryButNotEquipped : NotInInventory;
}

void WeaponSpecialEffectPopupView::AddWeaponSpecialEffectItemView(const QuestUnitCardBonusRewardModel& bonus,
                                                                  const CardMstModel& card,
                                                                  WeaponSpecialEffectState state) {
  const auto row = Instantiate(weaponSpecialEffectItemViewTemplate, scrollViewParent->Content().Get());
  // Switched on explicitly, so the row appears even if the template is kept inactive.
  row->GetObject().SetActive(true);
  row->SetUI(bonus, card, state);
}

}  // namespace Varek::View::QuestOutBattle
