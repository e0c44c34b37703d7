/*
 * Shows the bonuses of a gacha series as a list of cells, where a cell has a heading and a grid of
 * tiles. The main view holds the progress and the current page, and the list calls back to it for
 * the number, height and content of its cells. A cell lays itself out by the kind of series
 * (count, constant or laps), and the progress decides which tiles are marked as gained or grey.
 * Progress and page have to be set before the list reloads, because the callbacks read both.
 */
#include "game/view/gacha/GachaBonusDetailViews.h"

#include <algorithm>

#include "engine/data/Text.h"
#include "game/asset_bundle/item/LoadRewardSpriteManager.h"
#include "game/config/gacha/GachaDefine.h"
#include "game/model/common/ObjectModel.h"
#include "game/model/gacha/GachaMstContainer.h"
#include "game/model/gacha/GachaSeriesModel.h"
#include "game/model/item/ItemModel.h"
#include "game/util/DebugDialog.h"
#include "game/view/common/Copies.h"

namespace Varek::View::Gacha {

using namespace Model::Gacha;

bool GachaBonusProgress::IsGet(const GachaBonus& bonus) const {
  return bonus && !gachaSeriesModel->IsConstantBonusGacha() && !bonus->IsLimitRepeat() &&
         std::ranges::count(gained.gainBonusMstIdList, bonus->BonusMstId()) > 0;
}

// What repeats stays grey until maxGachaCount or maxStepUpLapNum reaches the series' repeat limit;
// other bonuses are grey unless they belong to a previous or the current count or lap. Outside a
// constant series the bonus must not be null.
bool GachaBonusProgress::IsGreyOut(const GachaBonus& bonus) const {
  const auto& series = *gachaSeriesModel;
  if (series.IsConstantBonusGacha()) return false;
  if (series.IsCountBonusGacha())
    return bonus->IsLimitRepeat() ? !series.IsCountBonusRepeatLimitReached(gained.maxGachaCount)
                                  : !series.IsPreviousOrCurrentCountBonus(bonus->BonusOrder());
  return bonus->IsLimitRepeat() ? !series.IsStepupLapBonusRepeatLimitReached(gained.maxStepUpLapNum)
                                : !series.IsPreviousOrCurrentStepupLapBonus(bonus);
}

// --- A tile

void GachaBonusDetailView::Show(const std::string& name, Marks marks) {
  // A name that just fills the normal lines keeps the normal font size, and one UTF-16 unit more
  // brings the small one.
  constexpr int charactersAtNormalSize = GachaDefine::GachaBonusDetailNameTextNormalFontOnLineCharacterCount *
                                         GachaDefine::GachaBonusDetailNameTextNormalFontOnLineCount;
  nameText->SetText(name);
  nameText->SetFontSize(Utf16Length(name) <= charactersAtNormalSize
                            ? GachaDefine::GachaBonusDetailNameTextNormalFontSize
                            : GachaDefine::GachaBonusDetailNameTextSmallFontSize);
  getImage->SetActive(marks.isGet);
  greyoutMaskImage->GetObject().SetActive(marks.isGreyout);
}

void GachaBonusDetailView::SetUniqueUI(const std::string& name, int objectType, int objectId, int num, Marks marks) {
  multipleBonusButton->GetObject().SetActive(false);
  multipleBonusImage->GetObject().SetActive(false);
  objectPartView->GetObject().SetActive(true);
  objectPartView->SetData(objectType, objectId, num);
  objectPartView->Instantiate(ObjectPartView::ObjectImageSize::S, true);
  objectPartView->SetInteractableView(true);
  Show(name, marks);
}

void GachaBonusDetailView::SetMultipleUI(const GachaBonus& bonus, const GachaBonusDetails& details, Marks marks) {
  objectPartView->GetObject().SetActive(false);
  multipleBonusButton->GetObject().SetActive(true);
  multipleBonusButton->bonus = bonus;
  multipleBonusButton->details = details;
  // The picture comes later, when the tile may already have been reused for a single object. The
  // button's state tells, so a late picture doesn't cover that object. A failed load hides the
  // image.
  setLoad.Start(this, LoadRewardSpriteManager::GetSetBonusImage(), [this](const SpritePtr& sprite) {
    if (sprite) multipleBonusImage->SetSprite(sprite);
    multipleBonusImage->GetObject().SetActive(sprite && multipleBonusButton->GetObject().IsActive());
  });
  Show(bonus->Name(), marks);
}

// --- A cell

float GachaBonusDetailContentView::GetLayoutHeight(int bonusCount) const {
  // Adding 1 rounds up for a line of two tiles, and for no other width: 3 bonuses give 4 / 2 = 2
  // lines, so 84 + 2 * 128 = 340 with the header's values. No bonuses give 0 lines and the empty
  // height.
  const int lines = (bonusCount + 1) / GachaDefine::GachaBonusDetailCellCountPerLine;
  return lines ? headerHeight + tileHeight * static_cast<float>(lines) : emptyHeight;
}

void GachaBonusDetailContentView::SetUI(const GachaBonusProgress& progress, int index, int currentPage) {
  // Tiles are handed out again from the first one, and those a fuller cell left over are hidden at
  // the end, not destroyed.
  used = 0;
  if (progress.gachaSeriesModel->IsCountBonusGacha())
    ShowCount(progress, index);
  else if (progress.gachaSeriesModel->IsConstantBonusGacha())
    ShowConstant(progress);
  else
    ShowLap(progress, index, currentPage);
  for (size_t i = 0; i < bonusDetailViewList.size(); i++) bonusDetailViewList[i]->GetObject().SetActive(i < used);
}

void GachaBonusDetailContentView::ShowAll(const GachaBonusProgress& progress, const std::string& position,
                                          const Bonuses& bonuses) {
  positionText->SetText(position);
  warningText->GetObject().SetActive(bonuses.size() > 1);
  const auto& series = *progress.gachaSeriesModel;
  for (const auto& bonus : bonuses) {
    const int id = bonus->BonusMstId();
    // A count bonus without details ends the cell here: tiles already added stay, later bonuses
    // are skipped, and SetUI still hides the unused tiles.
    if (series.IsCountBonusGacha() &&
        series.GetGachaBonusDetailCommonMstModelList(id, *progress.gachaMstContainer).empty())
      return Util::DebugDialog::Error(GachaDefine::InvalidGachaBonusCountMstRecordWarningText, id);
    Add(progress, bonus);
  }
}

void GachaBonusDetailContentView::ShowCount(const GachaBonusProgress& progress, int index) {
  // Key 0 is the bonus that repeats. Its heading names the draw after maxGachaCount, so 50 there
  // gives 51.
  const auto page = progress.gachaSeriesModel->GetGachaCommonBonusMstModelAt(index);
  ShowAll(progress,
          page.key ? GachaDefine::GachaBonusDetailPositionFormatStr(page.key)
                   : GachaDefine::GachaBonusDetailRepeatLimitFormatStr(progress.gained.maxGachaCount + 1),
          page.bonuses);
}

void GachaBonusDetailContentView::ShowConstant(const GachaBonusProgress& progress) {
  positionText->SetText(GachaDefine::GachaConstantBonusDetailFormatStr());
  warningText->GetObject().SetActive(false);
  for (const auto& bonus : progress.gachaSeriesModel->GachaBonusTargetMstModelList())
    Add(progress, MakePtr<const GachaBonusMstModel>(bonus));
}

void GachaBonusDetailContentView::ShowLap(const GachaBonusProgress& progress, int index, int currentPage) {
  const auto& series = *progress.gachaSeriesModel;
  const int step = series.StepToSearch(index, currentPage);
  auto bonuses = series.GetGachaCommonBonusMstModelAt(currentPage).bonuses;
  // The page's list was copied, so the series keeps its own whole. Bonuses of another type have no
  // step to compare and are dropped with those of other steps.
  std::erase_if(bonuses, [=](const GachaBonus& bonus) {
    const auto lapBonus = bonus.As<const GachaStepupLapBonusMstModel>();
    return !lapBonus || (*lapBonus)->step != step;
  });
  ShowAll(progress,
          step ? GachaDefine::GachaBonusDetailStepFormatStr(step)
               : GachaDefine::GachaBonusDetailStepRepeatLimitFormatStr(series.GachaStepupLapBonusLastBonusLap() + 1),
          bonuses);
}

void GachaBonusDetailContentView::Add(const GachaBonusProgress& progress, const GachaBonus& bonus) {
  const auto& series = *progress.gachaSeriesModel;
  const auto& masters = *progress.gachaMstContainer;
  const auto details = series.GetGachaBonusDetailCommonMstModelList(bonus->BonusMstId(), masters);
  GachaBonusDetailView::Marks marks{progress.IsGet(bonus), progress.IsGreyOut(bonus)};
  // Any number of details but one makes a set, with the details behind its button; that includes a
  // lap bonus that has none.
  if (details.size() != 1) return TakeTile()->SetMultipleUI(bonus, details, marks);
  const auto& detail = *details[0];
  const auto shown = masters.CheckIfNoPossessionJobAttachedCard(progress.characterModelList, detail);
  // The test is on the detail's own object, even where another is shown for it. It can add grey,
  // but never clears what IsGreyOut found.
  marks.isGreyout |=
      ItemModel::IsNotValidArcanaItem(detail.ObjectType(), detail.ObjectId(), masters.ItemMstModelList().All(),
                                      progress.itemDataModelList, progress.characterModelList);
  TakeTile()->SetUniqueUI(series.GetBonusName(bonus, masters), shown.objectType, shown.objectId, detail.Num(), marks);
}

Ref<GachaBonusDetailView> GachaBonusDetailContentView::TakeTile() {
  // The pool grows by a copy when it runs out and never shrinks; used is also the index of the
  // next free tile.
  if (used == bonusDetailViewList.size())
    bonusDetailViewList.push_back(AddCopy(Ref<GachaBonusDetailView>(bonusDetailView), gridLayoutContentParent.Get()));
  return bonusDetailViewList[used++];
}

// --- The list

void GachaBonusDetailMainView::SetUI(GachaBonusProgress value) {
  progress = std::move(value);
  const auto& series = *progress.gachaSeriesModel;
  const bool hasLaps = series.IsLapBonusStepupGacha();
  pageTitleText->SetText(GachaDefine::GachaBonusDetailPageTitleStr());
  currentPage = hasLaps ? CurrentLapView() : 0;
  commonPagerParts->GetObject().SetActive(hasLaps);
  if (hasLaps)
    commonPagerParts->InitPager(CurrentPageView(), series.GachaStepupLapBonusLastBonusLap(),
                                CommonPagerParts::DisplayType::Step);
  commonPagerParts->ViewPager(CurrentPageView());
  scrollView->SetSpacing(GachaDefine::GachaBonusDetailScrollViewVerticalLayoutGroupSpacing,
                         GachaDefine::GachaBonusDetailScrollViewVerticalLayoutGroupPaddingTop,
                         GachaDefine::GachaBonusDetailScrollViewVerticalLayoutGroupPaddingBottom);
  // The list needs its source before it can count cells, and is loaded before it is told to jump
  // to one.
  scrollView->SetSource(this);
  scrollView->Reload();
  if (const int first = FirstCell(); first > 0) scrollView->JumpTo(first);
}

int GachaBonusDetailMainView::CurrentLapView() const {
  const auto& series = *progress.gachaSeriesModel;
  // Laps count from 1 and pages from 0: lap 5 in a series of 3 gives 3 - 1 = 2. The max keeps the
  // upper bound from falling below 1, which std::clamp doesn't allow.
  return std::clamp(series.CurrentLap(), 1, std::max(series.GachaStepupLapBonusLastBonusLap(), 1)) - 1;
}

// Where the player is.
int GachaBonusDetailMainView::FirstCell() const {
  const auto& series = *progress.gachaSeriesModel;
  const int last = series.GachaCommonBonusMstModelDictionaryCountPerPage() - 1;
  // A negative index is reported and becomes the first cell; one past the end becomes the last. On
  // an empty page last is -1, and the max makes that 0.
  const auto found = [&](int index, const char* complaint) {
    if (index < 0) Util::DebugDialog::Error(complaint, series.GachaSeriesMstId());
    return std::clamp(index, 0, std::max(last, 0));
  };
  if (series.IsConstantBonusGacha()) return 0;
  if (series.IsCountBonusGacha())
    return found(series.NextCountBonusIndex(), GachaDefine::InvalidGachaBonusNormalGachaFirstViewText);
  // The -1 is passed to get the error reported; the list then opens at cell 0.
  if (!series.IsLapBonusStepupGacha()) return found(-1, GachaDefine::InvalidGachaBonusSceneTransitionErrorText);
  return found(series.IsStepupLapBonusRepeatLimitReached() ? last : series.NextStepupBonusStepIndex(),
               GachaDefine::InvalidGachaBonusStepupGachaFirstViewText);
}

void GachaBonusDetailMainView::PageChange(int pageIndex) {
  if (!progress.gachaSeriesModel) return;
  if (!progress.gachaSeriesModel->IsLapBonusStepupGacha())
    return Util::DebugDialog::Error(GachaDefine::InvalidGachaBonusScenePageChangeErrorText,
                                    progress.gachaSeriesModel->GachaSeriesMstId());
  // The next and previous page may not exist, and the clamp then stays on the current one: with 3
  // laps, page 3 becomes 2 and -1 becomes 0.
  currentPage = std::clamp(pageIndex, 0, std::max(progress.gachaSeriesModel->GachaStepupLapBonusLastBonusLap(), 1) - 1);
  commonPagerParts->ViewPager(CurrentPageView());
  scrollView->Reload();
}

// What repeats after the last lap follows its steps, on its page only.
int GachaBonusDetailMainView::CellCount(ListView&) {
  if (!progress.gachaSeriesModel) return 0;
  const auto& series = *progress.gachaSeriesModel;
  const int count = series.GachaCommonBonusMstModelDictionaryCountPerPage();
  const bool isEarlierLap =
      series.IsLapBonusStepupGacha() && CurrentPageView() < series.GachaStepupLapBonusLastBonusLap();
  // With 5 steps and one repeating entry count is 6, so an earlier lap has 5 cells and the last
  // lap 6.
  return isEarlierLap ? std::min(count, series.maxStep) : count;
}

// What repeats has the count 0, and comes last here.
int GachaBonusDetailMainView::DataIndex(int cell) const {
  const auto& series = *progress.gachaSeriesModel;
  // Of 4 entries, cells 0, 1, 2, 3 then show 1, 2, 3, 0. Otherwise cell and entry are the same.
  const bool isShifted = series.IsCountBonusGacha() && progress.gained.isLimitRepeat;
  return isShifted ? (cell + 1) % series.GachaCommonBonusMstModelDictionaryCountPerPage() : cell;
}

// The template can answer, as the height depends on its authored sizes and the count alone. The
// index goes through DataIndex as in CellAt, or heights and contents wouldn't match.
float GachaBonusDetailMainView::CellSize(ListView&, int index) {
  return contentView->GetLayoutHeight(
      progress.gachaSeriesModel->GachaCommonBonusMstModelDictionaryCurrentPageBonusCount(DataIndex(index),
                                                                                         currentPage));
}

Ref<SceneObject> GachaBonusDetailMainView::CellAt(ListView& list, int index) {
  const auto cell = list.TakeCell(Ref<GachaBonusDetailContentView>(contentView));
  cell->SetUI(progress, DataIndex(index), currentPage);
  return &cell->GetObject();
}

}  // namespace Varek::View::Gacha
