/*
 * Runs one character's column on the area map: it fills the card, the names and the area buttons
 * from the map model, grows the line through the areas, and burns halves of the card in the
 * tournament. SetQuestMapQuestAreaView comes first, because it stores the coming-soon flag and the
 * defeat data that the later calls read. SetOpenLine puts the line at its size at once, while
 * SetOpenLineAnimation grows it there and then opens the button with the same index.
 */
#include "game/view/quest_out_battle/area/QuestAreaCharacter.h"

#include "common/config/ICommonSeConfig.h"
#include "common/manager/sound/SoundManager.h"
#include "engine/ui/TextEffects.h"
#include "framework/common/DefaultContainer.h"
#include "game/config/quest_out_battle/IQuestOutBattleSoundConfig.h"
#include "game/config/quest_out_battle/QuestOutBattleDefine.h"
#include "game/data/quest_out_battle/QuestConfigValues.h"
#include "game/manager/asset_bundle/VarekAssetLoader.h"

namespace Varek::View::QuestOutBattle {
namespace {

constexpr float intact = 1, burnt = -1.2f, burnSeconds = 3;
constexpr float appearSeconds = 1.5f, cardDelay = 0.5f, appearDelay = 1;
constexpr Color comingSoonTint = Color::FromBytes(200, 200, 200), comingSoonShadow = Color::FromBytes(150, 150, 150);
constexpr int straightLines = 2;  // on the tournament's map; further ones are pieces of their own

}  // namespace

void QuestEffectLineAreaView::AnimationStart(int lineNum) {
  // at() throws for an index without an entry, so the list needs a position for each line that is
  // animated. The sparks are placed before they play.
  effectQuestRootLine->GetObject().GetTransform().SetAnchoredPosition(effectLineAreaList->at(lineNum));
  effectQuestRootLine->GetObject().SetActive(true);
  effectQuestRootLine->Play();
}

// The card's button and its two effects all work on the one picture.
void QuestAreaCharacter::OnCreate() {
  const auto picture = Card()->Child("questCharacterImage")->GetComponent<Image>();
  questCharacterShowPopupButton->characterImage = picture;
  characterCardBurnHalfView->controller->image = picture;
  characterCardEffectView->dissolveController->image = picture;
  // The argument includes inactive children, so the text is found even while it is hidden.
  characterCardEffectView->characterNameValueText = questCharacterNameValue->GetComponentInChildren<Text>(true);
}

void QuestAreaCharacter::SetQuestMapQuestAreaView(const QuestAreaMenuModel& map, int orderNo,
                                                  const QuestAreaEffects& effects) {
  const int character = map.GetCharacterUniqueIdByCharacterOrderNo(orderNo);
  const auto areas = map.GetAreaModelListByCharacterUniqueId(character);
  const auto icon = map.GetIcon(character);
  // The first area decides for the whole column. The empty test must stay in front, since front()
  // on an empty list is undefined; this line also has to precede ShowCharacter, which reads the
  // flag.
  isComingSoon = areas.empty() || areas.front()->IsComingSoon();
  ShowCharacter(map, character, icon);
  ShowAreas(map, orderNo, effects);

  const bool isTournament = map.varekQuestMapMstModel.MapGroup() == QuestMapGroupType::Selection;
  // Outside the tournament this is None, which makes SetSelectionCharacterImage stop once it has
  // reset the card.
  firstLoseId = isTournament ? BurnType(icon.firstLose) : BurnType::None;
  firstLoseAreaId = icon.firstLoseAreaMstId;
  secondLoseAreaId = icon.secondLoseAreaMstId;
  std::vector<bool> reached;
  for (const auto& area : areas)
    if (const auto& master = area->varekQuestAreaMstModel)
      reached.push_back(map.GetCheckAlreadyClearArea(master->questAreaMstId));
  // The second argument is an area number up to which defeats may be shown regardless of progress.
  // Zero adds nothing, since defeat areas count from 1.
  SetSelectionCharacterImage(reached,
                             isTournament && SelectionSpoiler::IsAccepted() ? SelectionSpoiler::AreaNoBefore() : 0);
}

void QuestAreaCharacter::ShowCharacter(const QuestAreaMenuModel& map, int characterUniqueId,
                                       const QuestAreaIconAssetName& icon) {
  // Null both for a coming-soon column and for a character without a model; either way the
  // placeholder name is used and no picture is loaded.
  const auto job = isComingSoon ? nullptr : map.GetCharacterModelByCharacterUniqueId(characterUniqueId);
  const std::string name = job ? job->CharacterUniqueEnglishName() : QuestOutBattleDefine::commingSoonText;
  // With a second name the animated name takes the place of the plain one, so exactly one of the
  // two is switched on.
  const bool hasTwoNames = job && !icon.loseCharacterName.empty();
  questCharacterNameValue->SetQuestCharacterNameValueView(name);
  questCharacterNameValue->SetQuestCharacterNameValueTextView(!hasTwoNames);
  questCharacterNameAnimationValue->SetQuestCharacterNameAnimationValueView(name, icon.loseCharacterName);
  questCharacterNameAnimationValue->GetObject().SetActive(hasTwoNames);
  questCharacterImage->ShowWithComingSoonFlag(isComingSoon);
  questCharacterShowPopupButton->TargetGraphic()->SetColor(isComingSoon ? comingSoonTint : Color::White());
  if (isComingSoon)
    for (const auto& shadow : questCharacterShowPopupButton->GetObject().GetComponentsInChildren<Shadow>(true))
      shadow->SetEffectColor(comingSoonShadow);
  questCharacterShowPopupButton->SetData(characterUniqueId);
  // Stops a load begun for an earlier character, even when no new one follows, so that its picture
  // can't arrive late on this card.
  pictureLoad.Stop();
  if (job)
    pictureLoad.Start(this, LoadCharacterIconSprite(icon),
                      [this](const SpritePtr& picture) { questCharacterImage->SetQuestCharacterImageView(picture); });
}

void QuestAreaCharacter::ShowAreas(const QuestAreaMenuModel& map, int orderNo, const QuestAreaEffects& effects) {
  for (int areaNo = 1; areaNo <= std::ssize(questAreaButtonList); areaNo++) {
    QuestAreaButton& button = *questAreaButtonList[areaNo - 1];
    const auto area = map.GetAreaModelByOrderNoAndAreaNo(orderNo, areaNo);
    // Until the last areas have come, the map shows one plate in place of them all.
    button.GetObject().SetActive(area && (areaNo < QuestOutBattleDefine::lastAreaNo || !map.IsComingSoonLastArea()));
    // Also guards the dereference below: a missing area has just made its button inactive.
    if (!button.GetObject().IsActiveSelf()) continue;
    button.SetQuestAreaButtonView(*area, effects);
    // Two neighbouring columns share an area when their group entries carry the same area id. The
    // link belongs to the right-hand button: if columns 2 and 3 share area 4, column 3 shows it.
    const auto left = map.GetAreaModelByOrderNoAndAreaNo(orderNo - 1, areaNo);
    button.ShowLinkToLeft(left && left->varekQuestAreaGroupMstModel->questAreaMstId ==
                                      area->varekQuestAreaGroupMstModel->questAreaMstId);
  }
}

void QuestAreaCharacter::ShowQuestCharacter(bool isShown) {
  Card()->SetActive(isShown);
  if (isShown) questCharacterImage->ShowWithComingSoonFlag(isComingSoon);
}

// The icon is taken by value, so the routine owns its copy while it waits; a reference could
// outlive the caller's object.
RoutineOf<SpritePtr> QuestAreaCharacter::LoadCharacterIconSprite(QuestAreaIconAssetName icon) {
  if (icon.iconAssetName.empty() || icon.iconResourceName.empty()) co_return nullptr;
  co_return co_await VarekAssetLoader::LoadSpriteFromAssetBundle(icon.iconAssetName, icon.iconResourceName);
}

void QuestAreaCharacter::SetOpenLine(int lineNum) {
  questRootLineImage->SetActive(true);
  // An index outside the list still switches the line on but leaves its size as it was.
  if (lineNum >= 0 && lineNum < std::ssize(lineSizes.Get()))
    questRootLineImage->GetTransform().SetSizeDelta(lineSizes.Get()[lineNum]);
}

void QuestAreaCharacter::SetOpenLineSelection(int lineNum) {
  SetOpenLine(std::min(lineNum, straightLines - 1));
  SetOpenIrregularLine(lineNum - straightLines);
}

void QuestAreaCharacter::SetOpenIrregularLine(int lineIndex) {
  // Opens the pieces up to and including lineIndex, so the earlier ones appear as well. A negative
  // index opens none, and one past the end stops at the last piece.
  for (int piece = 0; piece <= lineIndex && piece < std::ssize(irregularProgressLines); piece++)
    irregularProgressLines[piece]->SetRootLine();
}

Routine QuestAreaCharacter::SetOpenLineAnimation(int lineNum, bool isComingSoonNewReachedArea,
                                                 bool canDisplayNewAreaReleasePopup) {
  // at() throws here for a line without a size, before anything has been moved or played. The same
  // number later indexes the button list, so it must be valid there too.
  const Vector2 grown = lineSizes->at(lineNum);
  // Only the first line has no shorter one to grow from, so it starts at full width and zero
  // height. Later lines grow from the size the root has at that moment.
  if (lineNum == 0) questRootLineImage->GetTransform().SetSizeDelta({grown.x, 0});
  questEffectLineAreaView->AnimationStart(lineNum);
  co_await Tween::Resize(questRootLineImage, grown, waitTime1).SetEase(Ease::InOutSine);
  // The line may reach an area that is only announced; its button then stays closed, though the
  // unlock sound still plays.
  if (!isComingSoonNewReachedArea) questAreaButtonList[lineNum]->OnSetQuestButtonEffectOpen();
  SoundManager::Instance()->Play(DefaultContainer::Resolve<ICommonSeConfig>()->SeUnlockAnimation());
  if (!canDisplayNewAreaReleasePopup || isComingSoonNewReachedArea) co_return;

  SoundManager::Instance()->Play(
      DefaultContainer::Resolve<Config::QuestOutBattle::IQuestOutBattleSoundConfig>()->SeQuestAreaMenuAreaRelease());
  // With the default times the panel follows three seconds after the start: one for the growth and
  // two for this wait. Closing the effect is what brings up the panel, and only on the button's
  // first time.
  co_await Seconds(waitTime2);
  questAreaButtonList[lineNum]->OnSetQuestButtonEffectClose();
  questEffectLineAreaView->AnimationEnd();
}

void QuestAreaCharacter::SetSelectionOpenAreaAnimation(int lineNum) {
  // An index outside the list is ignored, unlike in SetOpenLineAnimation.
  if (lineNum >= 0 && lineNum < std::ssize(questAreaButtonList))
    questAreaButtonList[lineNum]->OnSetSelectionQuestButtonEffectOpen();
}

QuestAreaCharacter::BurnType QuestAreaCharacter::OtherHalf() const {
  return firstLoseId == BurnType::Top     ? BurnType::Under
         : firstLoseId == BurnType::Under ? BurnType::Top
                                          : BurnType::None;
}

void QuestAreaCharacter::SetSelectionCharacterImage(const std::vector<bool>& reachedAreaList, int spoilerAreaId) {
  // Resets the card first, so halves burnt by an earlier call don't remain when the column is
  // filled again.
  characterCardBurnHalfView->SetCard(BurnType::None, false, intact, burnt);
  if (firstLoseId == BurnType::None) return;
  // An area is past when the spoiler number covers it or when its entry in the list is true. With
  // spoiler 0 and entries true, true, false, area 2 is past and area 3 is not; with spoiler 3 both
  // are. The test for more than 0 keeps the index from becoming -1 and lets 0 mean no defeat.
  const auto isPast = [&](int areaNo) {
    return areaNo > 0 &&
           (spoilerAreaId >= areaNo || (areaNo <= std::ssize(reachedAreaList) && reachedAreaList[areaNo - 1]));
  };
  if (isPast(firstLoseAreaId)) characterCardBurnHalfView->SetCard(firstLoseId, true, intact, burnt);
  if (isPast(secondLoseAreaId)) characterCardBurnHalfView->SetCard(OtherHalf(), true, intact, burnt);
}

// Only an area in which this character loses has an effect. With Top lost first in area 2 and the
// second defeat in area 4, area 2 concerns Top, area 4 Under, and area 3 nothing. isDead burns
// that half over burnSeconds; otherwise it is made intact at once.
void QuestAreaCharacter::SetSelectionDeadEffect(int lastAreaNo, bool isDead) {
  if (lastAreaNo <= 0 || (lastAreaNo != firstLoseAreaId && lastAreaNo != secondLoseAreaId)) return;
  const BurnType half = lastAreaNo == secondLoseAreaId ? OtherHalf() : firstLoseId;
  if (isDead)
    characterCardBurnHalfView->PlayBurn(half, {}, burnSeconds, intact, burnt);
  else
    characterCardBurnHalfView->SetCard(half, false, intact, burnt);
}

void QuestAreaCharacter::PlayCharacterShowEffect() {
  // All three arguments are plain numbers of seconds, so a swapped order would still compile and
  // only upset the timing.
  characterCardEffectView->PlayEffect(appearSeconds, cardDelay, appearDelay);
}

}  // namespace Varek::View::QuestOutBattle
