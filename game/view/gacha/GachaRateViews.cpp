/*
 * Fills two popups, one listing the draw rates of a series and one showing pictures instead. The
 * rate popup's SetData copies its data, flattens the rate tables into rows, and only then hands
 * itself to the list view, which asks for each row's height and cell by index. The rows point into
 * that copy, so it must stay unchanged as long as they are in use. Both popups replace the delay
 * they are shown with by one of their own, and resume the caller's animator only when they are
 * enabled again.
 */
#include "game/view/gacha/GachaRateViews.h"

#include <algorithm>

#include "common/util/DateUtil.h"
#include "engine/data/Text.h"
#include "framework/http/util/ServerTime.h"
#include "game/asset_bundle/character/CharacterAssetLoader.h"
#include "game/config/ViewDefine.h"
#include "game/config/gacha/GachaDefine.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/character/CharacterModel.h"
#include "game/model/gacha/GachaModel.h"
#include "game/model/gacha/GachaMstContainer.h"
#include "game/view/common/Copies.h"
#include "game/view/common/LocalImageAssetProvider.h"

namespace Varek::View::Gacha {

PREFAB("Prefab/Varek/Gacha/GachaPopup/GachaRateDetailPopup", GachaRateDetailPopupView);
PREFAB("Prefab/Varek/Gacha/GachaPopup/GachaAnniversaryRateDetailPopup", GachaAnniversaryRateDetailPopupView);

namespace {

// The server may send the key of a text, and line breaks as two letters.
std::string Words(const std::string& text) {
  // A text counts as a key if "Server" stands anywhere in it. Line breaks are replaced after the
  // lookup, so that those in the localized text are turned too.
  const bool isKey = text.find("Server") != std::string::npos;
  return Replace(isKey ? LocalizationManager::LocalizeServer(text) : text, "\\n", "\n");
}

constexpr float ratePopupDelay = 0.25f;

// Takes the height off the list's upper end while its lower edge stays put. Shrinking works around
// the pivot, so the list is also moved down by the pivot's share: with a pivot of 0.5 and a height
// of 100 it moves down 50 and loses 100, which lowers the upper edge by 100. The change is
// relative, so a second call takes the room a second time.
void LeaveRoomAbove(Transform& list, float height) {
  list.SetAnchoredPosition(list.AnchoredPosition() - Vector2{0, height * list.Pivot().y});
  list.SetSizeDelta(list.SizeDelta() - Vector2{0, height});
}
// The mirror case: the upper edge stays, so the list moves up by the share above the pivot. With a
// pivot of 0.25 and a height of 100 that is 75.
void LeaveRoomBelow(Transform& list, float height) {
  list.SetAnchoredPosition(list.AnchoredPosition() + Vector2{0, height * (1 - list.Pivot().y)});
  list.SetSizeDelta(list.SizeDelta() - Vector2{0, height});
}

}  // namespace

std::string RarityWord(int rarity) {
  // SS is the one rarity whose shown word differs from the name of its enum value.
  return rarity == static_cast<int>(CardRarity::SS) ? "SR" : std::string(NameOf(static_cast<CardRarity>(rarity)));
}

void GachaRatePopupCancelButton::Execute(IGachaEventHandler& controller) {
  // Switched off before the handler runs, so that a second tap does not ask for the same closing
  // again.
  SetInteractable(false);
  controller.OnGachaRatePopupCancelButtonClick(popupView);
}

void GachaRateProbabilityElementView::SetUI(const GachaRarityRateDataRecord& rate) {
  rarityText->SetText(RarityWord(rate.rarity));
  rateText->SetText(rate.displayRate + "%");
  numText->SetText(fmt::format("({})", rate.objectNum));
}

// --- A card

void GachaRateJobDetailButton::Press() {
  CurrentScreen::Send<EventHandler::Character::ICharacterPartsPressEventHandler>(
      [this](auto& screen) { screen.OnPressCharacter(characterModel); });
}

void GachaRateCardView::SetUI(const GachaObjectRateListDataRecord& record, const GachaMstContainer& masters,
                              bool isLimitBreakGacha) {
  // A card that the masters do not have is shown from a blank record, so its row still appears
  // with its rate.
  const CardMstModel card = masters.CardMstModelList().Find(record.objectId);
  // The two kinds of gacha mark their raised rates in different fields. The result drives both the
  // red colour and the icon below.
  const bool isUp = isLimitBreakGacha ? record.isLimitBreakRateUp : record.isLimitedRateUp != 0;
  attributeIconImage->GetObject().SetActive(record.objectType != static_cast<int>(CardType::Art));
  attributeIconImage->SetSprite(LocalImageAssetProvider::GetAttributeImage(card.OrBlank().attribute));
  cardDetailIconImage->SetSprite(LocalImageAssetProvider::GetCardDetailTypeSmallImage(card.OrBlank().cardDetailType));
  cardNameText->SetText(card.OrBlank().name);
  limitedRateText->SetText(record.displayRate + "%");
  limitedRateText->SetColor(isUp ? ViewDefine::labelRedColor : ViewDefine::labelDarkBrownColor);
  limitedRateIconImage->SetSprite(LocalImageAssetProvider::GetGachaRateUpImage());
  limitedRateIconImage->GetObject().SetActive(isUp);
  SetJobUI(record.characterMstId, masters);
}

void GachaRateCardView::SetJobUI(int characterMstId, const GachaMstContainer& masters) {
  const auto& jobs = masters.CharacterModelList();
  const auto job = std::ranges::find(jobs, characterMstId, [](const auto& job) { return job->CharacterMstId(); });
  // An id of 0 means no job, and an id that is not in the list is treated the same way.
  const bool hasJob = characterMstId != 0 && job != jobs.end();
  jobButton->GetObject().SetActive(hasJob);
  // The icon stays hidden until the one for this job has arrived, and the earlier load is let go
  // first, so that the row does not show the icon of a card it held before.
  jobIconImage->GetObject().SetActive(false);
  jobLoad = {};
  if (!hasJob) return;
  jobButton->characterModel = *job;
  jobLoad.Start(this, CharacterAssetLoader::LoadCharacterIconSprite(*job), [this](const SpritePtr& icon) {
    if (icon) jobIconImage->SetSprite(icon);
    // A load that brings no icon leaves the image hidden, while the button still works.
    jobIconImage->GetObject().SetActive(static_cast<bool>(icon));
  });
}

// --- The popup

bool GachaRateDetailPopupView::SetData(const BaseInitialData& data) {
  // Data of another type is refused before anything in the popup is touched.
  const auto* given = data.As<InitialData>();
  if (!given) return false;
  initData = *given;
  closeButton->popupView = this;
  // The back key goes through the close button's own click, so both ways of closing take the same
  // path.
  androidBackKeyAction = [this] { closeButton->OnPointerClick({}); };
  ShowTitle();
  ShowChoice();
  // Iterates over the copy in initData, not over the caller's data, because the rows keep pointers
  // to its records.
  for (const auto& table : initData.getGachaRateRes.gachaRateDetail) AddTable(table);
  // While nothing is chosen in a limit break gacha, AddTable leaves out the cards, and this single
  // heading stands in their place.
  if (initData.gachaSeriesModel->IsLimitBreakGacha() && !MustShowCardScrollView())
    rows.push_back({Line::CardHeader, GachaDefine::LimitBreakGachaRatePopupCardNotSelectedHeaderText(GetSwitchText())});
  // Each table ends with a gap to part it from the next; after the last one it would only be empty
  // space.
  if (!rows.empty() && rows.back().line == Line::Gap) rows.pop_back();
  scrollView->SetSource(this);
  return true;
}

void GachaRateDetailPopupView::DoShow(SceneObject& container, Callback<> action, float) {
  PopupView::DoShow(container, std::move(action), ratePopupDelay);
}

void GachaRateDetailPopupView::OnEnable() {
  // The order of the tests matters: being enabled before the data is there does not use up the
  // flag. The first time with data clears it and returns, and from then on each enabling resumes
  // the animator.
  if (!initData.gachaSeriesModel || std::exchange(firstTimeEnabled, false)) return;
  if (initData.resumeAnimatorAction) initData.resumeAnimatorAction();
}

void GachaRateDetailPopupView::ShowTitle() {
  const auto& series = initData.gachaSeriesModel->gachaSeriesMstModel;
  const auto& tables = initData.getGachaRateRes.gachaRateDetail;
  const int step = initData.step();
  // Step 0 means that the series has no steps, and the name stands alone.
  gachaRateTitleText->SetText(step ? GachaDefine::GachaRateTitleText(series->name, step) : series->name);
  gachaRateDateText->GetObject().SetActive(!series->isAlways && !tables.empty());
  if (series->isAlways || tables.empty()) return;
  // The first table's end stands for all of them, and the return above ensures that there is one.
  // Its time comes as Japanese time and is converted, whereas the beginner end is taken as it is.
  const DateTime end = initData.isBeginner() ? initData.gachaModel->beginnerGachaEndTime
                                             : ServerTime::GetConvertTimeFromJst(tables[0].endTime);
  gachaRateDateText->SetText(LocalizationManager::LocalizeScript("期間") + ": " +
                             DateUtil::CreateDaysLeftText(end, false, ""));
}

bool GachaRateDetailPopupView::MustShowCardScrollView() const {
  const auto& series = *initData.gachaSeriesModel;
  // A recycle gacha needs its material and a limit break gacha its chosen cards before the card
  // rates can be listed; other series list them at once.
  if (series.IsRecycleGacha()) return series.IsRecycleGachaCardDataModelSet();
  return !series.IsLimitBreakGacha() || series.IsLimitBreakGachaCardMstModelListSet();
}

void GachaRateDetailPopupView::ShowChoice() {
  const auto& series = *initData.gachaSeriesModel;
  const bool hasMaterial = series.IsRecycleGachaCardDataModelSet(), isOpen = MustShowCardScrollView();
  recycleGachaSelectView->GetObject().SetActive(hasMaterial);
  // For a recycle series the material also opens the card list, so it loses room either above for
  // the material or below for the hint, not both.
  if (hasMaterial) {
    recycleGachaSelectView->SetUI(series.RecycleCardDataModel());
    LeaveRoomAbove(scrollView->GetObject().GetTransform(), recycleGachaSelectView->GetObject().GetTransform().Size().y);
  }
  noSelectText->GetObject().SetActive(!isOpen);
  if (isOpen) return;
  LeaveRoomBelow(scrollView->GetObject().GetTransform(), noSelectText->GetObject().GetTransform().Size().y);
  noSelectText->SetText(series.IsRecycleGacha()
                            ? GachaDefine::GachaRecycleRateCardNoSelectText()
                            : GachaDefine::LimitBreakGachaRatePopupCardNotSelectedTitleText(GetSwitchText()));
}

std::string GachaRateDetailPopupView::GetSwitchText() const {
  using enum GachaContext::LimitBreakGachaPickupType;
  const auto& choice = initData.gachaSeriesModel->limitBreakGachaDataModel;
  // No choice yet counts as type 0.
  const int type = choice ? choice->pickupType : 0;
  // There is no default case: a value outside the three leaves the switch, is logged, and gives an
  // empty text.
  switch (static_cast<GachaContext::LimitBreakGachaPickupType>(type)) {
    case WeaponOnly: return GachaDefine::LimitBreakGachaMaterialSelectionWeaponText();
    case NightmareOnly: return GachaDefine::LimitBreakGachaMaterialSelectionNightmareText();
    case BothWeaponAndNightmare: return GachaDefine::LimitBreakGachaMaterialSelectionWeaponAndNightmareText();
  }
  Log::Warning("警告：不明の限凸ガチャピックアップタイプ：{0}", type);
  return "";
}

std::string GachaRateDetailPopupView::Notices() const {
  const auto& series = *initData.gachaSeriesModel;
  std::string all = Words(initData.gachaModel->gachaTopNoticeMessage);
  // Empty notices are skipped, and a line break is put only between two that have text: "A", ""
  // and "C" become "A" and "C" on two lines, and an empty first one leaves no blank line on top.
  for (const std::string& more :
       {Words(series.gachaSeriesMstModel->noticeMessage), series.IsCompletedPaidCollectionGacha()
                                                              ? GachaDefine::PaidCollectionGachaCompleteRairyRateText()
                                                              : std::string()})
    if (!more.empty()) all += (all.empty() ? "" : "\n") + more;
  return all;
}

void GachaRateDetailPopupView::AddTable(const GachaRateDetailDataRecord& table) {
  rows.push_back({Line::Header, Words(table.rarityRateTitle)});
  for (const auto& rarity : table.rarityRate) rows.push_back({Line::Rarity, {}, &rarity});
  if (table.rarityRate.size() >= minimumRecordsForSeparator) rows.push_back({Line::Separator});
  rows.push_back({Line::Notice, Notices()});
  // The check for an empty list also guards the call to back() in the loop.
  if (MustShowCardScrollView() && !table.rarityRate.empty())
    for (const auto& cards : table.objectRarityRate) {
      // The last rarity row sets the floor: if its rarity is 3, cards of rarity 2 are left out and
      // those of 3 and above are listed.
      if (cards.rarity < table.rarityRate.back().rarity) continue;
      AddCards(cards.rarity, cards, CardType::Weapon, "武器");
      AddCards(cards.rarity, cards, CardType::Art, "ナイトメア");
    }
  // AddCards already leaves a gap behind it. One is added only when no cards were listed, so that
  // tables are parted by exactly one.
  if (rows.back().line != Line::Gap) rows.push_back({Line::Gap});
}

void GachaRateDetailPopupView::AddCards(int rarity, const GachaObjectRarityRateDataRecord& cards, CardType type,
                                        const char* kind) {
  constexpr TextKey heading{21513};
  const bool isLimitBreak = initData.gachaSeriesModel->IsLimitBreakGacha();
  std::vector<const GachaObjectRateListDataRecord*> shown;
  for (const auto& card : cards.objectRateList)
    if (card.objectType == static_cast<int>(type)) shown.push_back(&card);
  // Returning here keeps a heading without cards out of the list.
  if (shown.empty()) return;
  // Raised cards come first, and the stable sort keeps the given order among equals: A, B, C, D
  // with the flags 0, 1, 0, 1 become B, D, A, C.
  std::ranges::stable_sort(shown, std::greater(), [=](const auto* card) {
    return isLimitBreak ? int{card->isLimitBreakRateUp} : card->isLimitedRateUp;
  });
  rows.push_back({Line::CardHeader, heading(RarityWord(rarity), LocalizationManager::LocalizeScript(kind))});
  // The vector is local, but the records it points to belong to initData, so the rows may keep
  // these pointers.
  for (const auto* card : shown) rows.push_back({Line::Card, {}, nullptr, card});
  rows.push_back({Line::Gap});
}

// Rows take the height of their original view, except gaps, which are fixed, and notices, whose
// height depends on the text. CellAt must choose the same view for each kind, or heights and cells
// would not match.
float GachaRateDetailPopupView::CellSize(ListView&, int index) {
  constexpr float gap = 35, margin = 16;
  switch (rows[index].line) {
    case Line::Header: return headerView->GetObject().GetTransform().Size().y;
    case Line::Rarity: return rarityView->GetObject().GetTransform().Size().y;
    case Line::CardHeader: return cardHeaderView->GetObject().GetTransform().Size().y;
    case Line::Card: return cardView->GetObject().GetTransform().Size().y;
    case Line::Notice:
      // The original notice view serves as the measure: it is given the text, and a preferred
      // height of 84 makes a row of 100.
      noticeView->noticeText->SetText(rows[index].text);
      return noticeView->noticeText->PreferredHeight() + margin;
    case Line::Separator: return separatorView->GetTransform().Size().y;
    case Line::Gap: return gap;
  }
  return gap;
}

Ref<SceneObject> GachaRateDetailPopupView::CellAt(ListView& list, int index) {
  const Row& row = rows[index];
  // Both kinds of heading share this step and differ only in the original that the cell is taken
  // from.
  const auto showHeader = [&](const Ref<GachaRateHeaderView>& original) {
    const auto header = list.TakeCell(original);
    header->headerText->SetText(row.text);
    return Ref<SceneObject>(&header->GetObject());
  };
  switch (row.line) {
    case Line::Header: return showHeader(headerView);
    case Line::CardHeader: return showHeader(cardHeaderView);
    case Line::Rarity: {
      // The pointer is set only in rows that AddTable makes as Line::Rarity, just as the card
      // pointer is set only in Line::Card rows.
      const auto view = list.TakeCell(Ref<GachaRateProbabilityElementView>(rarityView));
      view->SetUI(*row.rarity);
      return &view->GetObject();
    }
    case Line::Card: {
      const auto view = list.TakeCell(Ref<GachaRateCardView>(cardView));
      view->SetUI(*row.card, *initData.gachaMstContainer, initData.gachaSeriesModel->IsLimitBreakGacha());
      return &view->GetObject();
    }
    case Line::Separator: return list.TakeCell(Ref<SceneObject>(separatorView));
    case Line::Notice:
    // A gap has no view of its own and uses a notice cell, which its empty text leaves blank.
    case Line::Gap: break;
  }
  const auto view = list.TakeCell(Ref<GachaRateNoticeMessageView>(noticeView));
  view->noticeText->SetText(row.text);
  return &view->GetObject();
}

// --- Pictures in place of rates

bool GachaAnniversaryRateDetailPopupView::SetData(const BaseInitialData& data) {
  const auto* given = data.As<InitialData>();
  if (!given) return false;
  initData = *given;
  closeButton->SetAction(initData.closeAct);
  for (const SpritePtr& sprite : initData.sprites) {
    // Missing pictures are passed over, and the others keep their order from top to bottom.
    if (!sprite) continue;
    const auto image = AddCopy(Ref<Image>(imagePrefab), scrollView->Content().Get());
    image->SetSprite(sprite);
    const Vector2 size = sprite->Size();  // none as long as the host owes it
    const float width = imagePrefab->GetObject().GetTransform().Size().x;
    // Each picture is scaled to the prefab's width with its proportions kept: at a width of 600,
    // one of 1200 by 800 becomes 600 by 400. A width of 0 is kept as it is, since it cannot be
    // divided by.
    image->GetObject().GetTransform().SetSize(size.x > 0 ? size * (width / size.x) : size);
  }
  return true;
}

void GachaAnniversaryRateDetailPopupView::DoShow(SceneObject& container, Callback<> action, float) {
  PopupView::DoShow(container, std::move(action), ratePopupDelay);
}

void GachaAnniversaryRateDetailPopupView::OnEnable() {
  // Without an action the flag is left alone; with one, the first enabling only clears it.
  if (!initData.resumeAnimatorAction || std::exchange(firstTimeEnabled, false)) return;
  initData.resumeAnimatorAction();
}

}  // namespace Varek::View::Gacha
