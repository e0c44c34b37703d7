/*
 * Lets the player choose what to use up in merging or limit breaking one base card, and hands the
 * choice to the screen of that growth. Load fetches the data, Offer makes the entries that the
 * page can use, and UpdateMaterialModelList filters, sorts and shows them. Clicks, the count
 * popup, reset and recommendation change one shared choice, from which UpdateStatusView redraws
 * the rest. The choice is null until Load has found the base, so reset, recommendation, completion
 * and changed settings check for it. OnComplete refuses, asks or goes straight on to HandOver.
 */
#include "game/controller/card/CardMaterialSelectionController.h"

#include "engine/core/Log.h"
#include "game/asset_bundle/item/ItemAssetLoader.h"
#include "game/config/LoadedConfig.h"
#include "game/config/card/CardConfig.h"
#include "game/event_handler/card/CardDetailInitialData.h"
#include "game/event_handler/card/CardGrowthInitialData.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/card_merge/CalcCardMergeUtil.h"
#include "game/model/user/UserModel.h"
#include "game/net/config/FeatureSections.h"
#include "game/net/item/ItemApi.h"
#include "game/view/card_merge/MaterialItemSelectPopups.h"
#include "game/view/common/popup/GeneralPopupView.h"

namespace Varek::Controller::Card {

SCENE("CardMaterialSelection", CardMaterialSelectionController);

namespace {

// Tells which growth the present choice already fills up. With a highest level of 50, a preview at
// level 50 sets the first cap, and OnClickCard and OnClickMaterialItem then turn away what would
// be useless. The values must stay in the order of the fields of GrowthCaps.
GrowthCaps CapsOf(const CardModel& base, const CardPreMergeDataModel& after) {
  using enum CardModel::SkillSlot;
  const auto isMax = [&](CardModel::SkillSlot slot) {
    return after.ProgressOf(slot).level >= base.ProgressOf(slot).maxLevel;
  };
  return {after.level >= base.MaxLevel(), isMax(Quest), isMax(Front), isMax(Auto), isMax(Protector)};
}

// Empty for a card that can be given away.
std::string WhyInUse(const CardModel& card) {
  // If several reasons hold, the player is told the first: deck, then nightmare search, then
  // protection.
  if (card.IsDeck()) return CardConfig::SelectedDeckNoticeText();
  if (card.IsNightmareSearch()) return CardConfig::SelectedNightmareDispatchNoticeText();
  return card.IsProtect() ? CardConfig::SelectedProtectionNoticeText() : "";
}

// Entries that hold an item are passed over; null means that no card has this id.
Ptr<MaterialModel> FindCard(const MaterialModels& materials, int cardDataId) {
  for (const auto& material : materials)
    if (material->CardModel() && material->CardModel()->CardDataId() == cardDataId) return material;
  return {};
}

// The test for a card comes first, so holds is never called for an item's entry. An empty choice
// gives false.
bool AnyCard(const MaterialChoice& choice, const auto& holds) {
  return std::ranges::any_of(choice.Entries(),
                             [&](const auto& entry) { return entry->CardModel() && holds(*entry->CardModel()); });
}

bool AnyItem(const MaterialChoice& choice, const auto& holds) {
  return std::ranges::any_of(choice.Entries(),
                             [&](const auto& entry) { return entry->ItemModel() && holds(*entry->ItemModel()); });
}

}  // namespace

void CardMaterialSelectionController::Initialize(const BaseInitialData& data) {
  // Data of another type leaves initialData as it was.
  if (const auto* initial = data.As<InitialData>()) initialData = *initial;
}

void CardMaterialSelectionController::OnEnable() {
  BaseController::OnEnable();
  // The flag is cleared as it is read, so a change of protection on the detail screen rebuilds the
  // list once, on the return. The rebuild is needed because the filters may now judge the card
  // differently.
  if (std::exchange(isUpdateCardOnEnable, false)) materialViewList->KeepingPlace([this] { UpdateMaterialModelList(); });
}

CardPageType CardMaterialSelectionController::GetCardPageType() const {
  return MaterialChoice::IsMerge(initialData.pageType) ? CardPageType::MergeMaterial : CardPageType::LimitBreakMaterial;
}

// After a failed load the screen moves in all the same, empty, so that the player can leave it.
Routine CardMaterialSelectionController::Open() {
  // The mask lives in the coroutine's frame and so covers the whole load, until the transition in
  // has been started.
  const EventMaskCanvasScope mask(MaskType::Transition);
  // Must come before Load, whose last step already reads the settings and fills the list that are
  // set up here.
  SetUpParts();
  co_await Load();
  co_await EndOfFrame();
  StartTransitionInAnimation();
}

Routine CardMaterialSelectionController::Load() {
  // Every fetch that fails ends the load early and leaves the choice null, with the error left to
  // this handler.
  const ApiErrors onError = ShowErrors();
  const auto user = co_await UserModelRepository::GetUserData(onError);
  if (!user) co_return;
  const auto cards = co_await CardModelRepository::GetCardModelList(onError);
  if (!cards) co_return;
  const auto items = co_await ItemApi::GetItemDataList({}, onError);
  if (!items) co_return;
  const auto base =
      std::ranges::find(*cards, initialData.baseCardDataId, [](const auto& card) { return card->CardDataId(); });
  if (base == cards->end()) co_return OnBaseMissing();

  gold = user->money;
  // Offer asks the choice which items and cards the page can use, so the choice has to exist
  // first.
  choice = MakePtr<MaterialChoice>(*base, initialData.pageType);
  Offer(*cards);
  UpdateMaterialModelList();
}

void CardMaterialSelectionController::OnBaseMissing() {
  RemoveCurrentQueueData();
  Tell(LocalizationManager::Localize(51382, "ベースとなる装備が\n正しく取得できませんでした。\nマイページに戻ります。"),
       [this] { OnTransitionSceneStart(SceneType::Mypage); });
}

// What was chosen before becomes the list's own entry, so that tile, popup and choice share one count.
void CardMaterialSelectionController::Offer(const CardModels& cards) {
  auto items = ItemModelRepository::GetHoldAll();
  // This is the order of the items on the screen too, since the later sorting puts them first
  // without reordering them.
  std::ranges::stable_sort(items, {}, [](const auto& item) { return item->Priority(); });
  for (const auto& item : items)
    if (choice->Offers(*item)) currentMaterialModelList.push_back(MakePtr<MaterialModel>(nullptr, item));
  for (const auto& card : CardModelRepository::AddSpecialEffectInfoToCardModelList(cards))
    if (choice->Offers(*card)) currentMaterialModelList.push_back(MakePtr<MaterialModel>(card, nullptr));

  for (const auto& chosen : initialData.selectedMaterialModelList) {
    const auto own =
        std::ranges::find_if(currentMaterialModelList, [&](const auto& entry) { return entry->IsSame(*chosen); });
    // A former choice that is no longer on offer gets an entry of its own, a copy, and stays
    // chosen without being listed. An item chosen three times before starts with a count of 3
    // again.
    const auto entry = own != currentMaterialModelList.end() ? *own : MakePtr<MaterialModel>(*chosen);
    entry->SetSelectedItemCount(chosen->SelectedItemCount());
    choice->Add(entry);
  }
}

void CardMaterialSelectionController::SetUpParts() {
  // The page comes from the initial data because there is no choice yet to ask.
  const PageType page = initialData.pageType;
  const bool isMerge = MaterialChoice::IsMerge(page);
  headerParts->SetTitle(isMerge ? CardConfig::MergeTitle() : CardConfig::LimitBreakTitle());
  headerParts->SetActiveMaterialCountValueView(isMerge);
  cardListControllerExtension->SetNoDataLabel(noDataText);
  listSettings->Attach(headerParts, {this, &CardMaterialSelectionController::OnSettingsChanged});
  listSettings->Load(GetCardPageType(), static_cast<CollectionObjectType>(MaterialChoice::KindOf(page)));
  const auto& footer = materialSelectionFooterParts;
  footer->SetScrollView(&materialViewList->GetObject());
  footer->SetCardMergeButton(false);
  if (isMerge) return footer->InitializeForCardMerge(static_cast<MaterialSelectionFooterParts::PageType>(page));
  footer->InitializeMaterialSelectionDetailView();
  // Zero money and zero steps stand here until UpdateStatusView has a choice to count.
  footer->InitializeForLimitBreak(0, 0);
}

void CardMaterialSelectionController::OnSettingsChanged(CardListSettings::Change change) {
  // Nothing is lost by leaving here: Load builds the list later from the settings that are current
  // then.
  if (!choice) return;
  if (change == CardListSettings::Change::NumberValue)
    return materialViewList->SwitchCardViewStatus(listSettings->Current().cardNumberViewType);
  UpdateMaterialModelList();
  if (change != CardListSettings::Change::Refine) return;
  // A new filter also drops chosen entries that it hides, while a new order keeps them all. The
  // status was drawn by the rebuild with the old choice, so it has to be drawn again.
  choice->KeepOnly(refinedMaterialModelList);
  UpdateStatusView();
}

void CardMaterialSelectionController::UpdateMaterialModelList() {
  using List = CardListControllerExtension;
  const auto& settings = listSettings->Current();
  // Clicks on cards, recommendation and KeepOnly all work on this filtered list, while
  // currentMaterialModelList keeps everything on offer.
  refinedMaterialModelList =
      List::SortingCardModelList(List::RefineCardList(currentMaterialModelList, settings), settings);
  materialViewList->ClearMaterial();
  // If there was nothing to filter, the label keeps its own text; otherwise it says that the
  // filters hide everything.
  cardListControllerExtension->SetCardList(materialViewList, refinedMaterialModelList,
                                           CardView::Type::CardMergeMaterialSelect, settings.cardNumberViewType,
                                           currentMaterialModelList.empty() ? List::Message{} : List::NothingPasses());
  // The tiles have just been refilled and need their counts and graying from the choice again.
  UpdateStatusView();
}

void CardMaterialSelectionController::UpdateStatusView() {
  const MaterialModels& chosen = choice->Entries();
  const auto& footer = materialSelectionFooterParts;
  materialViewList->UpdateCountValueView(chosen);
  if (choice->IsPageTypeMerge()) {
    const CardPreMergeDataModel preview = choice->Preview();
    // The caps are kept for the next click, which is checked against them, so every change of the
    // choice has to end in this method. Limit breaking doesn't use them and asks IsMaxLimitBreak
    // instead.
    caps = CapsOf(choice->Base(), preview);
    materialViewList->UpdateViewGrayout(CardDataIdsOf(chosen), ItemMstIdsOf(chosen), caps);
    footer->SetPreMergeData(choice->Base(), preview);
    footer->SetMoneyValueText(choice->GetRequiredMoney());
  } else {
    footer->InitializeForLimitBreak(choice->GetRequiredMoney(), choice->CalcLimitBreakSum());
  }
  footer->SetMedalCountValueText(choice->MedalCount());
  footer->SetCardMergeButton(!chosen.empty());
  // This counts entries, not pieces: one item chosen five times is 1 here.
  headerParts->SetMaterialCountValueView(static_cast<int>(chosen.size()), CardConfig::MaxSelectCount);
}

void CardMaterialSelectionController::Choose(const Ptr<MaterialModel>& material) {
  choice->Add(material);
  UpdateStatusView();
}

void CardMaterialSelectionController::OnClickCard(int, int cardDataId, Ref<Component>) {
  const auto material = FindCard(refinedMaterialModelList, cardDataId);
  if (!material) return;
  const CardModel& card = *material->CardModel();
  // A card in use is turned away before anything else, so the click neither adds nor removes it.
  if (const std::string reason = WhyInUse(card); !reason.empty()) return Tell(reason);
  if (choice->Has(*material)) {
    choice->Remove(*material);
    UpdateStatusView();
  } else if (choice->IsPageTypeMerge()) {
    // A full choice, or a card that could raise nothing more, makes the click do nothing, without
    // a message.
    if (!choice->IsSelectedMaxCard() && !caps.MakeUseless(card.CardType(), card.CardDetailType())) Choose(material);
  } else if (!choice->IsMaxLimitBreak()) {
    // If the maximum were 4, a sum of 2 and a card with 1 would give 3 and be taken at once, while
    // a card with 2 would give 4 and be taken only after the question.
    if (choice->CalcLimitBreakSum() + card.LimitBreakCount() < CardModel::MaxLimitBreakCount) return Choose(material);
    Ask(CardConfig::LimitBreakNoticeOverMaxCount(), [this, material] { Choose(material); });
  }
}

// Only weapons, protectors and nightmares are listed as cards.
void CardMaterialSelectionController::OnPressCard(int cardMstId, int cardDataId, Ref<Component> view) {
  if (!FindCard(currentMaterialModelList, cardDataId)) return BaseController::OnPressCard(cardMstId, cardDataId, view);
  // The card is looked up by id among all entries, not just the filtered ones, so the current
  // filter can't hide it from the change. The list itself waits for OnEnable.
  const auto onProtectChanged = Guarded(this, [this](int id, bool isProtect) {
    if (const auto material = FindCard(currentMaterialModelList, id)) material->CardModel()->SetIsProtect(isProtect);
    isUpdateCardOnEnable = true;
  });
  OnAliveTransitionSceneStart(
      "CardDetail",
      CardDetailInitialData{.cardMstId = cardMstId, .cardDataId = cardDataId, .onProtectChanged = onProtectChanged});
}

void CardMaterialSelectionController::OnClickMaterialItem(Ptr<MaterialModel> model) {
  if (!model || !model->ItemModel()) return;
  const ItemModel& item = *model->ItemModel();
  const bool isUseless =
      choice->IsPageTypeMerge() ? caps.MakeUseless(item.CardType(), item.CardDetailType()) : choice->IsMaxLimitBreak();
  // An item already chosen opens its popup even when the choice is full or the item has become
  // useless, since that is where its count can be lowered or cancelled. A new one needs both room
  // and a use.
  if (choice->Has(*model) || !(isUseless || choice->IsSelectedMaxCard())) StartTask(OpenCountPopup(model));
}

// The material is taken by value so that the coroutine owns it while the icon loads.
Routine CardMaterialSelectionController::OpenCountPopup(Ptr<MaterialModel> material) {
  const EventMaskCanvasScope mask(MaskType::Transition);
  const SpritePtr icon = co_await ItemAssetLoader::LoadItemSprite(material->ItemModel()->Master());
  // The popup gets the choice and the entry themselves, not copies, so it works on the same count
  // as the list.
  OnShowPopup(choice->IsPageTypeMerge() ? CardConfig::MaterialItemSelectPopupName
                                        : CardConfig::LimitBreakMaterialItemSelectPopupName,
              View::CardMerge::MaterialCountPopup::InitialData{choice, material, icon});
}

void CardMaterialSelectionController::OnClickMaterialItemSelectButton(Ptr<MaterialModel> materialModel,
                                                                      int selectedItemCount, Ref<PopupView> view) {
  if (!materialModel) return;
  // The count only decides whether the entry belongs to the choice and isn't stored here. An entry
  // that is already chosen needs no second Add.
  if (selectedItemCount < 1) {
    choice->Remove(*materialModel);
  } else if (!choice->Has(*materialModel)) {
    choice->Add(materialModel);
  }
  OnHidePopup(view, {this, &CardMaterialSelectionController::UpdateStatusView});
}

void CardMaterialSelectionController::OnClickMaterialItemSelectCancelButton(Ptr<MaterialModel> materialModel,
                                                                            Ref<PopupView> confirmPopupView) {
  // A count of 0 takes the item out of the choice, so cancelling gives up an earlier count as
  // well.
  OnClickMaterialItemSelectButton(std::move(materialModel), 0, std::move(confirmPopupView));
}

void CardMaterialSelectionController::OnReset() {
  // Going back also resets, and that must work after a failed load, when there is no choice.
  if (!choice) return;
  choice->Reset();
  UpdateStatusView();
}

void CardMaterialSelectionController::OnRecommend() {
  if (!choice) return;
  using Net::Http::Config::CommemorativeMaterialItemMstConfig;
  // Only what passes the filters is given for recommendation, in the order shown.
  choice->Recommend(refinedMaterialModelList,
                    LoadedConfig::Get<CommemorativeMaterialItemMstConfig>().commemorativeMaterialItemMstIds);
  UpdateStatusView();
}

void CardMaterialSelectionController::OnComplete() {
  if (!choice) return;
  if (const std::string refusal = Refusal(); !refusal.empty()) {
    Tell(refusal);
    // A refusal empties the whole choice, whereas a warning keeps it and lets the player go on.
    return OnReset();
  }
  const std::string warning = Warning();
  if (warning.empty())
    HandOver();
  else
    Ask(warning, {this, &CardMaterialSelectionController::HandOver});
}

std::string CardMaterialSelectionController::Refusal() const {
  if (!IsSufficientMoney()) return CardConfig::NoticeGoldShortage();
  const auto raisesLevel = [](const ItemModel& item) {
    return CalcCardMergeUtil::GetCardTypeFromMaterialItemDetailType(item.CardDetailType()) != CardType::None;
  };
  // Only items are looked at, not cards. With the base at its highest level, a single item that
  // raises the level refuses the choice, even beside items that raise something else.
  const bool isWasted = choice->IsPageTypeMerge() && choice->Base().IsMaxLevel() && AnyItem(*choice, raisesLevel);
  return isWasted ? CardConfig::MergeNoticeMaxLevelMaterial() : "";
}

std::string CardMaterialSelectionController::Warning() const {
  const auto isCopy = [this](const CardModel& card) { return card.CardUniqueId() == choice->Base().CardUniqueId(); };
  const auto isEvolved = [](const CardModel& card) { return card.EvolutionLevel() > 0; };
  const auto isBroken = [](const CardModel& card) { return card.LimitBreakCount() > 0; };
  // Strictly above A, so A itself passes without a question. The parameter is generic because both
  // cards and items are tested.
  const auto isRare = [](const auto& material) { return material.Rarity() > static_cast<int>(CardRarity::A); };
  const bool breaksLimits = choice->KindOfPage() != CardType::Protector;  // its cards do
  // Only the first reason that holds is asked about. Limit breaking looks for evolved cards before
  // broken ones and never asks about rarity; merging looks for copies of the base, then broken
  // cards, then rarity.
  if (choice->IsPageTypeLimitBreak()) {
    if (AnyCard(*choice, isEvolved)) return CardConfig::LimitBreakNoticeEvolved();
    return AnyCard(*choice, isBroken) ? CardConfig::LimitBreakNoticeLimitBreaked() : "";
  }
  if (breaksLimits && AnyCard(*choice, isCopy)) return CardConfig::MergeNoticeLimitBreakable();
  if (breaksLimits && AnyCard(*choice, isBroken)) return CardConfig::MergeNoticeLimitBreaked();
  return AnyCard(*choice, isRare) || AnyItem(*choice, isRare) ? CardConfig::MergeNoticeRarity() : "";
}

// Back to the screen of that growth, which the choice stands in for.
void CardMaterialSelectionController::HandOver() {
  const std::string growth(NameOf(choice->IsPageTypeMerge() ? SceneType::CardMerge : SceneType::LimitBreak));
  const CardGrowthInitialData materials{choice->Entries(), choice->Base().CardDataId()};
  // If the player didn't come from that growth's screen, it is opened anew with the materials;
  // otherwise its waiting data is replaced and the player goes back to it.
  if (GetBackScene() != growth) return OnTransitionSceneStart(growth, materials);
  UpdateBackSceneInitialData(materials);
  // The base's method is called by name because this class's own would reset the choice and clear
  // the materials just handed over.
  BaseController::OnTransitionSceneBackStart();
}

// The growth has no materials then.
void CardMaterialSelectionController::OnTransitionSceneBackStart() {
  OnReset();
  // Any other screen keeps its initial data, since only these two take materials from here.
  if (GetBackScene() == NameOf(SceneType::CardMerge) || GetBackScene() == NameOf(SceneType::LimitBreak))
    UpdateBackSceneInitialData({});
  BaseController::OnTransitionSceneBackStart();
}

void CardMaterialSelectionController::Tell(const std::string& text, Callback<> okAct) {
  OnShowPopup(CommonOKPopupName, GeneralPopupView::InitData{.description = text, .okAct = std::move(okAct)});
}

void CardMaterialSelectionController::Ask(const std::string& text, Callback<> okAct) {
  // Only consent gets an action, so each caller has to put all that depends on it into okAct.
  OnShowPopup(CommonQuestionPopupName, GeneralPopupView::InitData{.description = text, .okAct = std::move(okAct)});
}

}  // namespace Varek::Controller::Card
