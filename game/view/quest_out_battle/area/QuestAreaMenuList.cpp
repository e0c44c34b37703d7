/*
 * Builds the scrolling area map of an arc and plays what changes on it: growing lines, released
 * areas, losses, burnt spoilers and a tutorial. Initialize must come first, as it makes the
 * columns that the other methods reach through Column. Column and area numbers count from 1, but
 * the columns' line and release calls take the area number less one, while the dead effect takes
 * it as it is. The longer effects are routines that scroll to a page, act on its columns and wait
 * in between.
 */
#include "game/view/quest_out_battle/area/QuestAreaMenuList.h"

#include "game/config/quest_out_battle/QuestOutBattleDefine.h"
#include "game/data/quest_out_battle/QuestConfigValues.h"
#include "game/event_handler/common/IEventMask.h"

namespace Varek::View::QuestOutBattle {
namespace {

constexpr int columnsInPage = QuestOutBattleDefine::areaScrollHorizontalFixedNo;
constexpr float margin = 15;
constexpr float scrollSeconds = 0.75f, betweenBurns = 0.5f, afterPage = 1, afterLosses = 0.75f, afterSpoilers = 1.5f;
constexpr TextKey chooseATale{21519};
constexpr float conversationHeight = -245;

// Pages count from 0: with four columns to a page, column 4 is on page 0 and column 5 on page 1.
int PageOf(int orderNo) { return (orderNo - 1) / columnsInPage; }

// Capped at the last area that can be shown: if that is area 5 and it is still to come, a column
// that has reached 5 counts as 4.
int ReachedAreaNo(const QuestAreaMenuModel& map, int orderNo) {
  const int last = QuestOutBattleDefine::lastAreaNo - (map.IsComingSoonLastArea() ? 1 : 0);
  return std::min(map.GetNowAreaNoByCharacterUniqueId(map.GetCharacterUniqueIdByCharacterOrderNo(orderNo)), last);
}

// Needs both a newly released area in the column and the column's number in the effect list.
// SetQuestAreaView then draws the line one area short, and SetQuestAreaLineAnimationView or
// ShowReleasedAreas brings it to its full length.
bool IsGrowing(const QuestAreaMenuModel& map, int orderNo) {
  const auto areas = map.GetAreaModelListByCharacterUniqueId(map.GetCharacterUniqueIdByCharacterOrderNo(orderNo));
  return std::ranges::any_of(areas, [](const auto& area) { return area->isNewRelese; }) &&
         std::ranges::count(map.GetAreaReleseEffectOrderNoList(), orderNo) > 0;
}

// Arcs that end earlier announce no fifth chapter.
bool AnnouncesLastArea(const QuestAreaMenuModel& map) {
  return std::ranges::any_of(map.questAreaModelList, [](const auto& area) {
    return area->varekQuestAreaGroupMstModel->questAreaNo == QuestOutBattleDefine::lastAreaNo && area->IsComingSoon();
  });
}

// Counts only the unbroken run from the front: cleared, cleared, not cleared, cleared gives 2.
int CountClearedAreas(const QuestAreaMenuModel& map, int orderNo) {
  const auto areas = map.GetAreaModelListByCharacterUniqueId(map.GetCharacterUniqueIdByCharacterOrderNo(orderNo));
  const auto isCleared = [&](const auto& area) {
    return map.GetCheckAlreadyClearArea(area->questAreaDataModel.questAreaMstId);
  };
  return static_cast<int>(std::ranges::find_if_not(areas, isCleared) - areas.begin());
}

}  // namespace

void QuestAreaMenuList::Initialize(const QuestAreaMenuModel& map) {
  const QuestAreaEffects effects{.batchEffectImageBG = batchEffectImageBG,
                                 .effectQuestNewChapter = effectQuestNewChapter};
  // The columns have to exist before SetQuestAreaView, which walks them and calls Column without a
  // null check.
  SetAreaByMapGroupType(map);
  SetQuestAreaView(map, effects);
  SetSelectionView(map, effects);
  areaLayout->questAreaButton->GetObject().SetActive(AnnouncesLastArea(map));
  areaLayout->questAreaButton->SetQuestAreaComingSoonView(true);
}

// The columns of a short arc stand in the middle of the page.
void QuestAreaMenuList::SetAreaByMapGroupType(const QuestAreaMenuModel& map) {
  // The member list is emptied while the old columns are destroyed, so Initialize can run again
  // and the loop below counts from 0.
  for (const auto& column : std::exchange(questStoryCharacter, {})) column->GetObject().DestroyNow();
  const bool isTournament = map.varekQuestMapMstModel.MapGroup() == QuestMapGroupType::Selection;
  const Ref<QuestAreaCharacter> original = isTournament ? questAreaSelectionCharacter : questAreaCharacter;
  const int count = map.CountColumns();
  while (QuestAreaLineNum() < count) {
    questStoryCharacter.push_back(Instantiate(original, areaLayout->columns.Get()));
    questStoryCharacter.back()->GetObject().SetActive(true);
  }
  // At least a page wide: two columns of width 200, with four to a page, give 4 * 200 + 2 * 15 =
  // 830.
  const float width =
      original->GetObject().GetTransform().Size().x * static_cast<float>(std::max(count, columnsInPage));
  areaLayout->GetObject().GetTransform().SetSizeDelta({width + 2 * margin, 0});
}

void QuestAreaMenuList::SetQuestAreaView(const QuestAreaMenuModel& map, const QuestAreaEffects& effects) {
  std::vector<int> lastPlayed;
  for (const auto& area : map.questAreaModelList)
    if (area->IsLastPlayArea()) lastPlayed.push_back(area->varekQuestAreaGroupMstModel->characterOrderNo);
  SetHorizontalValue(map.GetHorizontalValueByOrderNoList(lastPlayed, QuestAreaLineNum()));
  for (int orderNo = 1; orderNo <= QuestAreaLineNum(); orderNo++) {
    // A line that is about to grow begins one area short.
    SetLineView(map, orderNo, ReachedAreaNo(map, orderNo) - (IsGrowing(map, orderNo) ? 1 : 0));
    Column(orderNo)->SetQuestMapQuestAreaView(map, orderNo, effects);
  }
}

void QuestAreaMenuList::SetLineView(const QuestAreaMenuModel& map, int orderNo, int lastAreaNo) {
  if (map.varekQuestMapMstModel.MapGroup() == QuestMapGroupType::Selection)
    Column(orderNo)->SetOpenLineSelection(lastAreaNo - 1);
  else
    Column(orderNo)->SetOpenLine(lastAreaNo - 1);
}

void QuestAreaMenuList::ShowReleasedAreas(const QuestAreaMenuModel& map) {
  for (const auto& area : map.questAreaModelList) {
    const auto& place = *area->varekQuestAreaGroupMstModel;
    // Column is null for a number outside the arc. Such areas must be skipped here, because
    // SetLineView uses the column unchecked.
    if (!area->isNewRelese || !Column(place.characterOrderNo)) continue;
    SetLineView(map, place.characterOrderNo, ReachedAreaNo(map, place.characterOrderNo));
    Column(place.characterOrderNo)->SetSelectionOpenAreaAnimation(place.questAreaNo - 1);
  }
}

void QuestAreaMenuList::SetSelectionView(const QuestAreaMenuModel& map, const QuestAreaEffects& effects) {
  const bool isTournament = map.varekQuestMapMstModel.MapGroup() == QuestMapGroupType::Selection;
  const auto ending = map.IsOpenEndingQuest() ? map.GetAreaModelByAreaMstId(EndingQuest::AreaMstId) : nullptr;
  // Switched off whatever follows, so that an arc without an open ending doesn't keep the button
  // from an earlier Initialize.
  areaLayout->selectionEndingButton->GetObject().SetActive(false);
  if (ending) areaLayout->selectionEndingButton->SetQuestAreaButtonView(*ending, effects);
  QuestSelectionAreaNoise& noise = *areaLayout->questSelectionAreaNoise;
  noise.GetObject().SetActive(isTournament && !map.IsOpenEndingQuest());
  if (!isTournament) return;
  // The order matters: SetAreaNoise judges the panels by the terms handed over here. Both run even
  // when the ending is open and the noise object is off, so the list of cleared panels is still
  // renewed.
  noise.SetImpossibleQuestAreaList(map.impossibleQuestAreaListModelList);
  noise.SetAreaNoise();
  noise.SetSideNoise(map);
}

// Turns the number from 1 into an index from 0. Null outside the range, which some loops use to
// find their end.
Ref<QuestAreaCharacter> QuestAreaMenuList::Column(int orderNo) const {
  return orderNo >= 1 && orderNo <= QuestAreaLineNum() ? questStoryCharacter[orderNo - 1] : nullptr;
}

void QuestAreaMenuList::SetScrollRectElasticness(bool isElastic) {
  scrollRect->SetMovement(isElastic ? ScrollView::Movement::Elastic : ScrollView::Movement::Clamped);
}

// All pictures are hidden before the first wait, or the later columns would be seen in full until
// their turn came.
Routine QuestAreaMenuList::PlayCharacterShowEffects(float playInterval) {
  for (const auto& column : questStoryCharacter) column->HideCharacterImage();
  for (int orderNo = 1; Column(orderNo); orderNo++) {
    Column(orderNo)->PlayCharacterShowEffect();
    co_await Seconds(playInterval);
  }
}

void QuestAreaMenuList::SetQuestAreaLineAnimationView(const QuestAreaMenuModel& map,
                                                      const std::vector<int>& orderNoList, int newReachedAreaNo,
                                                      bool canDisplayNewAreaReleasePopup) {
  const bool isLateArc = map.varekQuestMapMstModel.MapGroup() >= QuestMapGroupType::Real;
  for (int orderNo = 1; orderNo <= QuestAreaLineNum(); orderNo++) {
    if (std::ranges::count(orderNoList, orderNo) == 0) continue;
    Column(orderNo)->SetLineAnimation(newReachedAreaNo - 1,
                                      map.IsComingSoonByOrderNoAndAreaNo(orderNo, newReachedAreaNo),
                                      canDisplayNewAreaReleasePopup);
    // With several columns in the list, each scroll replaces the one before, so the highest number
    // decides where the map ends up. If the model has no such area, arcs from Real upwards go to
    // the last character and the others to column 1.
    if (map.GetAreaModelByOrderNoAndAreaNo(orderNo, newReachedAreaNo))
      ScrollToColumn(orderNo);
    else
      ScrollToColumn(isLateArc ? map.GetLastCharacterOrderNo() : 1);
  }
}

// The last page may be short: of ten columns, four to a page, page 2 holds 9 and 10. A page beyond
// the end gives an empty list.
std::vector<int> QuestAreaMenuList::ColumnsOfPage(int page) const {
  std::vector<int> columns;
  for (int orderNo = page * columnsInPage + 1; PageOf(orderNo) == page && Column(orderNo); orderNo++)
    columns.push_back(orderNo);
  return columns;
}

Routine QuestAreaMenuList::ScrollToPage(int page) {
  const float to = QuestAreaMenuModel::GetHorizontalValueByOrderNoList(ColumnsOfPage(page), QuestAreaLineNum());
  co_await Tween::Value(scrollRect->NormalizedPosition().x, to, scrollSeconds,
                        [this](float value) { SetHorizontalValue(value); })
      .SetTarget(Ref(this))
      .SetEase(Ease::InOutSine);
}

// The list is a copy, since the routine goes on after its caller and a reference could dangle
// after a wait. All losing columns are prepared first, then played page by page. Pages come in the
// order in which the list first names them: 6, 2, 5 with four to a page plays 6 and 5, then 2.
Routine QuestAreaMenuList::PlaySelectionLoseAnimation(std::vector<int> orderNoList, int lastAreaNo) {
  std::erase_if(orderNoList, [this](int orderNo) { return !Column(orderNo); });
  std::vector<int> pages;
  for (const int orderNo : orderNoList) {
    Column(orderNo)->SetSelectionDeadEffect(lastAreaNo, false);
    if (std::ranges::count(pages, PageOf(orderNo)) == 0) pages.push_back(PageOf(orderNo));
  }
  for (const int page : pages) {
    co_await ScrollToPage(page);
    for (const int orderNo : orderNoList) {
      if (PageOf(orderNo) != page) continue;
      Column(orderNo)->SetSelectionDeadEffect(lastAreaNo, true);
      co_await Seconds(betweenBurns);
    }
    co_await Seconds(afterPage);
  }
  co_await Seconds(afterLosses);
}

Routine QuestAreaMenuList::SpoilerBurn(Ptr<QuestAreaMenuModel> map, int burnUntilAreaNo) {
  // Lives in the routine's frame, so the mask holds through every wait below and is released when
  // the routine ends.
  const EventMaskCanvasScope mask(MaskType::Refector, true);
  for (int page = 0; page * columnsInPage < QuestAreaLineNum(); page++) {
    const auto columns = ColumnsOfPage(page);
    // A page with nothing left to burn is passed over without a scroll or a wait.
    if (std::ranges::all_of(columns, [&](int orderNo) { return CountClearedAreas(*map, orderNo) >= burnUntilAreaNo; }))
      continue;
    co_await Seconds(betweenBurns);
    co_await ScrollToPage(page);
    for (const int orderNo : columns) {
      // Starts behind the cleared run: with 2 areas cleared and a limit of 4, areas 3 and 4 burn
      // together. A column that has cleared 4 burns nothing, but still takes its wait.
      for (int areaNo = CountClearedAreas(*map, orderNo) + 1; areaNo <= burnUntilAreaNo; areaNo++)
        Column(orderNo)->SetSelectionDeadEffect(areaNo, true);
      co_await Seconds(betweenBurns);
    }
  }
  co_await Seconds(afterSpoilers);
}

void QuestAreaMenuList::SetReleaseButtonEffectId(int noiseId, const QuestAreaMenuModel& map) {
  std::map<int, int> areaNoByColumn;
  for (const auto& term : areaLayout->questSelectionAreaNoise->GetNoiseConcealAreaModel(noiseId)) {
    int orderNo{}, areaNo{};
    map.GetCheckOrderNoAreaNoFromAreaMstId(term.questAreaMstId, orderNo, areaNo);
    // A later term for the same column replaces the earlier one, so one area per column is
    // animated. Both numbers start at 0, and there is no column 0, so a term that leaves them
    // unset is dropped.
    if (Column(orderNo) && areaNo > 0) areaNoByColumn[orderNo] = areaNo;
  }
  for (const auto& [orderNo, areaNo] : areaNoByColumn) Column(orderNo)->SetSelectionOpenAreaAnimation(areaNo - 1);
}

void QuestAreaMenuList::SetSelectionAreaNoiseSpoilerOpen() {
  QuestSelectionAreaNoise& noise = *areaLayout->questSelectionAreaNoise;
  // The flag only takes effect in SetAreaNoise, so it has to be raised before. That call also
  // renews the list of cleared panels.
  noise.SetSpoilerOpenFlag();
  noise.SetAreaNoise();
  noise.ClearSideNoise();
}

void QuestAreaMenuList::ExcuteTutorialCharacterEffect(const QuestAreaMenuModel& map) {
  tutorialControllerExtension->SetTutorialMaskPartsWithTargetObjs({}, true);
  for (int orderNo = 1; orderNo <= QuestAreaLineNum(); orderNo++) {
    const int character = map.GetCharacterUniqueIdByCharacterOrderNo(orderNo);
    const auto job = map.GetCharacterModelByCharacterUniqueId(character);
    if (!job) continue;
    if (job->CharacterMstId() == map.userModel->currentCharacterMstId) ScrollToColumn(orderNo);
    // Each picture loads in a task of its own, so one slow picture doesn't hold up the other
    // columns.
    StartTask(ExcuteTutorialEffect(job->CharacterUniqueEnglishName(),
                                   QuestAreaCharacter::LoadCharacterIconSprite(map.GetIcon(character)),
                                   Column(orderNo)->Card()));
  }
}

Routine QuestAreaMenuList::ExcuteTutorialEffect(std::string name, RoutineOf<SpritePtr> load, Ref<SceneObject> card) {
  const auto picture = co_await load;
  // Checked after the load, because the card may have been destroyed or shown during the wait. A
  // card that is already active gets no effect.
  if (!picture || !card || card->IsActiveSelf()) co_return;
  const auto effect = Instantiate(tutorialCharacterEffect, card->Parent());
  // Remembered so that SwitchQuestCharacter can destroy it.
  tutorialCharacterList.emplace_back(&effect->GetObject());
  effect->GetObject().SetActive(true);
  effect->SetQuestCharacterImageView(picture);
  effect->SetQuestCharacterButtonName(name);
  effect->SwitchOnFrameCanvas();
  effect->GetComponent<Animator>()->SetBool("isOpen", true);
}

void QuestAreaMenuList::ExcuteTutorialConversation() {
  tutorialControllerExtension->SetTutorialMaskPartsWithTargetObjs({}, false);
  // The conversation gets this as its callback: it removes the mask parts, darkens all but the
  // first areas and replaces the tutorial effects with the columns' own characters.
  const auto letChoose = Guarded(this, [this] {
    tutorialControllerExtension->DestoryTutorialMaskParts();
    SwitchTutorialMask(true);
    SwitchQuestCharacter(true);
  });
  tutorialControllerExtension->SetTutorialConversation({{static_cast<int>(SpeakerType::gisinn), chooseATale()}},
                                                       letChoose, conversationHeight, true);
}

void QuestAreaMenuList::SwitchTutorialMask(bool flg) {
  tutorialMasks->GetObject().SetActive(flg);
  if (flg) GetObject().SetAsLastSibling();  // they cover the rest of the page, too
}

void QuestAreaMenuList::SwitchQuestCharacter(bool flg) {
  // The effects go whatever the flag is. Emptying the list means that a second call finds none,
  // and the check skips effects that no longer exist.
  for (const auto& effect : std::exchange(tutorialCharacterList, {}))
    if (effect) effect->Destroy();
  for (const auto& column : questStoryCharacter) column->ShowQuestCharacter(flg);
}

}  // namespace Varek::View::QuestOutBattle
