/*
 * Plays the cut-in of a summon: the figure is created from the card's data, placed in a copy of
 * the cut-in view, animated in two steps and followed by a flash. Play holds the order and the
 * waits, Place fits the figure in, and SummonVisibleTimeEnd adds the flash, which can also be
 * asked for from outside. The copies are handed to EffectDelFactory with a lifetime, so no
 * reference to them is kept here.
 */
#include "game/manager/quest_battle/ui/SummonCutin.h"

#include "engine/stage/HitBox.h"
#include "game/manager/common/EnemySpineObjectFactory.h"
#include "game/model/art/ArtMstModel.h"
#include "game/view/character/SpineMecanimEvents.h"
#include "game/view/common/Copies.h"
#include "game/view/common/stage/EffectDel.h"

namespace Varek::Manager::QuestBattle {

using View::Common::EffectDelFactory;
using View::Common::EnemySpineManager;

namespace {
// The flash comes 0.1 + 1.3 = 1.4 seconds after the start, well within the 3 seconds of the
// cut-in. Longer waits have to stay below LifeTime, as the animators are still used after the
// first one.
constexpr float LifeTime = 3, BeforeHowl = 0.1f, HowlTime = 1.3f, ClearX = 220;
constexpr int SummonOrder = 10;

EnemySpineObjectFactory::Order NightmareOf(const CardMstModel& card) {
  return {.enemyKind = card->kind,
          .enemyKindDetail = card->kindDetail,
          .attributeType = static_cast<EnemySpineObjectFactory::AttributeType>(card->attribute),
          .otherTexture = card->modeType,
          .dispShadow = true,
          .layer = Layer::MainUI};
}
}  // namespace

Routine SummonCutin::Play(bool isOwn, int artMstId, CardMstModel card, Callback<> onBegin) {
  if (!card) co_return;
  // Shared with the factory's callback, so the place to write to exists even if this routine has
  // been dropped meanwhile.
  const auto arrived = std::make_shared<Ref<EnemySpineManager>>();
  co_await EnemySpineObjectFactory::Instance().CreateEnemy(NightmareOf(card),
                                                           [arrived, self = Ref(this)](Ref<EnemySpineManager> figure) {
                                                             // Nobody is left to take the figure, so it is
                                                             // destroyed at once.
                                                             if (!self) return figure->GetObject().Destroy();
                                                             // Hidden until Place has given it its parent, scale
                                                             // and layer.
                                                             figure->GetObject().SetActive(false);
                                                             *arrived = figure;
                                                           });
  const auto summon = *arrived;
  // Leaving before onBegin means that the screen never hears of a cut-in without a figure.
  if (!summon) co_return;
  if (onBegin) onBegin();

  const auto cutin = AddCopy(Ref<View::Common::CutinNightmareView>(cutinSummon));
  const auto animator = cutin->GetComponent<Animator>();
  EffectDelFactory::AddEffectDelComponent(&cutin->GetObject(), true, LifeTime);
  Transform& place = cutin->GetObject().GetTransform();
  // Mirrors the place for the other side: an x of 300 becomes -300.
  if (!isOwn) place.SetAnchoredPosition({-place.AnchoredPosition().x, place.AnchoredPosition().y});
  Place(*summon, cutin->SpinePos(), isOwn);
  const std::string& name = Model::Art::ArtMstModelRepository::GetByArtId(artMstId)->name;
  if (startsBlack)
    cutin->init(summon->MeshRenderer(), name);
  else
    cutin->ArtSkillName()->SetText(name);
  animator->SetBool("isOwn", isOwn);
  animator->SetTrigger("CutinStart");
  co_await Seconds(BeforeHowl);
  summon->Animator()->SetTrigger("Howling");
  // A trigger that has not been used up by now would otherwise start the cut-in later.
  animator->ResetTrigger("CutinStart");
  co_await Seconds(HowlTime);
  SummonVisibleTimeEnd(isOwn);
}

void SummonCutin::Place(EnemySpineManager& summon, SceneObject& parent, bool isOwn) const {
  SceneObject& object = summon.GetObject();
  object.SetParent(&parent, false);
  object.GetTransform().SetLocalStagePosition({});
  // A negative x turns the own figure round; a summonScale of 2 gives -2 and 2.
  object.GetTransform().SetScale({isOwn ? -summonScale : summonScale, summonScale});
  object.SetActive(true);
  // The figure is only a picture here and must not be hit.
  if (const auto hitBox = object.GetComponent<HitBox>()) hitBox->SetEnabled(false);
  summon.SetLayer(Layer::MainUI, SummonOrder);
  summon.EnemySpineObject()->NeedComponent<View::Character::SpineMecanimEvents>()->isSummon = true;
}

void SummonCutin::SummonVisibleTimeEnd(bool isOwn) {
  SceneObject& flash = AddCopy(Ref<Image>(cutinSummonClear))->GetObject();
  // Puts the flash at -220 for the own side and at 220 for the other.
  flash.GetTransform().SetAnchoredPosition({isOwn ? -ClearX : ClearX, 0});
  EffectDelFactory::AddEffectDelComponent(&flash, true, LifeTime);
}

}  // namespace Varek::Manager::QuestBattle
