// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/SpineAvatarAnimation.h"

#include "engine/core/Log.h"
#include "engine/motion/AnimationEvents.h"
#include "engine/ui/looks/SpriteSource.h"

using namespace Engine;

namespace Varek::View::Skeleton {

// Puts a figure together from a rig, a head picture and a body picture, then changes its face when
// animation events ask for it. At start CreateAvatar sets rig and material before any page or
// skin, and ChooseBody settles which body pictures count. The eyes object is shared: events write
// their state into it through ShowFace, and OnUpdate applies it to the figure.
ANIMATION_EVENT(SpineAvatarAnimation, EyeOpen);
ANIMATION_EVENT(SpineAvatarAnimation, EyeDamage);
ANIMATION_EVENT(SpineAvatarAnimation, EyeWin);
ANIMATION_EVENT(SpineAvatarAnimation, EyeLose);

namespace {
constexpr size_t headPage = 0, bodyPage = 1;
}  // namespace

void SpineAvatarAnimation::OnStart() {
  CreateAvatar(SpriteSource::FindTexture(headTexure));
  Direction(!isLeft);
  ChooseBody();
  skeletonAnimation->Play("NoramalAttack1", true);
  skeletonAnimation->onEvent.Add([](const std::string& name) { Log::Debug("{}", name); });
}

void SpineAvatarAnimation::CreateAvatar(const TexturePtr& head) {
  skeletonAnimation->SetRig(Rig::Named(skeletonJSON));
  skeletonAnimation->SetMaterial(Material::Of("Spine/Skeleton Avatar"));
  SetHeadTexire(head);
  Sorting::Put(GetObject(), Layer::FrontSprite, 0);
  Direction(isLeft);
  isSetuped = true;
}

void SpineAvatarAnimation::ChooseBody() {
  // An id outside 1 to 3 leaves the body as it stands. Ids 2 and 3 overwrite the names of the
  // first pair, so that a later Direction finds the chosen body too; id 1 already has its names
  // there.
  if (bodyId < 1 || bodyId > 3) return;
  if (bodyId > 1) {
    leftBodyTexure = (bodyId == 2 ? leftBodyTexure2 : leftBodyTexure3).Get();
    rightBodyTexure = (bodyId == 2 ? rightBodyTexure2 : rightBodyTexure3).Get();
  }
  ShowBody(isLeft);
}

void SpineAvatarAnimation::ShowBody(bool isLeftOne) {
  skeletonAnimation->SetPage(bodyPage, SpriteSource::FindTexture(isLeftOne ? leftBodyTexure : rightBodyTexure));
}

void SpineAvatarAnimation::Direction(bool isLeftCheck) {
  skeletonAnimation->SetSkin(isLeftCheck ? "Left" : "Right");
  ShowBody(isLeftCheck);
  skeletonAnimation->ResetSlots();
}

void SpineAvatarAnimation::SetHeadTexire(const TexturePtr& texture) { skeletonAnimation->SetPage(headPage, texture); }

void SpineAvatarAnimation::OnUpdate() {
  // Without a rig there is nothing to apply the eyes to, so this waits for CreateAvatar.
  if (isSetuped) eyes.Apply(*skeletonAnimation);
}

void SpineAvatarAnimation::ShowFace(EyeState state, const char* eyebrow, const char* mouth) {
  // Only noted here: the next OnUpdate hands it to the figure, whereas eyebrow and mouth change at
  // once.
  eyes.eyeBlinkProcessId = state;
  skeletonAnimation->SetAttachment("1.Eyebrow", eyebrow);
  skeletonAnimation->SetAttachment("1.Mouth", mouth);
}

void SpineAvatarAnimation::EyeOpen() { ShowFace(EyeState::Closed, "Eyebrow_N", "Mouth_N"); }
void SpineAvatarAnimation::EyeDamage() { ShowFace(EyeState::DamageRequested, "Eyebrow_N", "Mouth_Dmg"); }

void SpineAvatarAnimation::EyeWin() {
  // ShowFace sets no eye picture, so the one for this face is named here first.
  eyes.Show(*skeletonAnimation, EyeState::Fixed, "Eye_Win");
  ShowFace(EyeState::Fixed, "Eyebrow_Win", "Mouth_Win");
}

void SpineAvatarAnimation::EyeLose() {
  eyes.Show(*skeletonAnimation, EyeState::Fixed, "Eye_Lose");
  ShowFace(EyeState::Fixed, "Eyebrow_Lose", "Mouth_Lose");
}

}  // namespace Varek::View::Skeleton
