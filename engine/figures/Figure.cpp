/*
 * Plays the motions of a rig and paints the pose they lead to. BeginMotion picks a motion,
 * PlayMotionTo moves its time on and raises the events it passes, and both clear isPosed so that
 * CurrentPose works out a new pose when one is next asked for. Draw then finds the attachment of
 * each slot and gathers the meshes in one shared run. The motion being played is a plain pointer
 * into the rig, so the rig must outlive it and both are replaced together. Bone followers read the
 * same pose during the layout phase.
 */
#include "engine/figures/Figure.h"

#include "engine/core/Frame.h"
#include "engine/core/Log.h"
#include "engine/motion/Animator.h"
#include "engine/motion/StrictReader.h"
#include "engine/render/Painter.h"
#include "engine/ui/looks/Counterpart.h"
#include "engine/ui/looks/SpriteSource.h"

namespace Engine {

using StrictReader::IndexOf;

namespace {

// Neighbouring slots that show the same page in the same way are painted as one mesh.
class MeshRun {
 public:
  // One run serves every figure, so its lists keep their memory between draws. Whoever adds to it
  // must call Finish before another figure starts, or meshes would be painted with the wrong
  // transform.
  static MeshRun& Shared() {
    static auto& run = *new MeshRun;
    return run;
  }

  void Use(Painter& painter, const TexturePtr& nextTexture, const Paint& next) {
    // Triangles hold 16-bit indices, which end at 65,535. A run of 60,000 vertices may still grow,
    // which leaves 5,536 for the next attachment.
    constexpr size_t mostVertices = 60'000;
    // Transform and colour are not compared, because they are the same for all slots within one
    // Draw.
    if (nextTexture != texture || next.material != paint.material || next.isAdditive != paint.isAdditive ||
        vertices.size() > mostVertices)
      Finish(painter);
    texture = nextTexture;
    paint = next;
  }

  void Add(const Rig::Attachment& attachment, const Pose& pose, const Color& color) {
    // Corners count from the attachment's own first vertex, so they are shifted by what the run
    // already holds: with 8 vertices there, corner 2 becomes 10. This has to come before the
    // vertices are added.
    for (const uint16_t corner : attachment.triangles)
      triangles.push_back(static_cast<uint16_t>(vertices.size() + corner));
    for (const auto& vertex : attachment.vertices) {
      Vector2 position;
      // Each bone moves the resting point in its own way and the results are averaged by share: x
      // of 10 at 0.75 and 20 at 0.25 gives 12.5.
      for (const auto& [bone, share] : vertex.weights) position += pose.bones[bone].Apply(vertex.position) * share;
      vertices.push_back({position, vertex.uv, color});
    }
  }

  void Finish(Painter& painter) {
    // The texture is given up here, so the run, which is never destroyed, doesn't keep it alive.
    // It also makes the next Use start afresh, since Draw never passes an empty texture.
    painter.Mesh(std::exchange(texture, {}), vertices, triangles, paint);
    vertices.clear();
    triangles.clear();
  }

 private:
  TexturePtr texture;
  Paint paint;
  std::vector<MeshVertex> vertices;
  std::vector<uint16_t> triangles;
};

// Falls back to skin 0, the default, when the wanted skin has nothing for this choice. An unknown
// skin arrives as -1, turns into a huge key that no map has, and so takes the same way.
const Rig::Attachment* AttachmentOf(const Rig::Slot& slot, int choice, int skin) {
  if (choice == Rig::Nothing) return nullptr;
  const auto& bySkin = slot.choices[static_cast<size_t>(choice)].bySkin;
  auto found = bySkin.find(static_cast<size_t>(skin));
  if (found == bySkin.end()) found = bySkin.find(0);
  return found == bySkin.end() ? nullptr : &found->second;
}

TexturePtr AsSheet(TexturePtr texture) {
  if (texture) texture->ShareAsSheet();
  return texture;
}

std::vector<BoneFollower*>& Followers() {
  // The first call also registers the one layout callback that serves all followers. Enabling or
  // disabling a follower during that loop would change the vector being walked.
  static auto& followers = *[] {
    Frame::On(FramePhase::Layout, [] { std::ranges::for_each(Followers(), &BoneFollower::Snap); });
    return new std::vector<BoneFollower*>;
  }();
  return followers;
}

}  // namespace

void Figure::SetRig(RigPtr value) {
  rig = std::move(value);
  // The old motion pointed into the old rig, so it must go before anything asks for a pose. The
  // raised count stops an event loop that is still running for it.
  playing = {};
  beginnings++;
  isPosed = false;
  ResetSlots();
  if (!rig) return;
  for (size_t i = 0; i < rig->pages.size(); i++)
    PageAt(i).ofRig = AsSheet(SpriteSource::FindTexture(rig->pages[i].picture));
  if (!rig->animator) return;
  const auto animator = GetObject().NeedComponent<Animator>();
  animator->SetData(rig->animator);
  animator->SetEnabled(true);
  // A picture may be drawn before the animator's first step.
  BeginMotion(rig->animator->layers.front().states.front().motion, 0, 0);
}

Figure::PageLook& Figure::PageAt(size_t page) {
  // Grows on demand, so a page can be set before there is a rig. Growing may move the pages, so
  // don't keep the reference across another call.
  if (page >= look.pages.size()) look.pages.resize(page + 1);
  return look.pages[page];
}

TexturePtr Figure::Page(size_t page) const {
  if (page >= look.pages.size()) return nullptr;
  return look.pages[page].texture ? look.pages[page].texture : look.pages[page].ofRig;
}

void Figure::SetPage(size_t page, TexturePtr texture) { PageAt(page).texture = AsSheet(std::move(texture)); }

// Keeps one choice for each slot of the rig, in the same order; other methods index both with the
// same number.
void Figure::ResetSlots() {
  look.choices.clear();
  if (!rig) return;
  for (const auto& slot : rig->slots) look.choices.push_back(slot.shows);
}

bool Figure::HasSlot(std::string_view slot) const { return rig && IndexOf(rig->slots, slot) >= 0; }

bool Figure::SetAttachment(std::string_view slot, std::string_view name) {
  if (!HasSlot(slot)) return false;
  const auto index = static_cast<size_t>(IndexOf(rig->slots, slot));
  const int choice = IndexOf(rig->slots[index].choices, name);
  // An empty name that isn't found leaves -1, which is Rig::Nothing, and is stored as such. Any
  // other unknown name changes nothing.
  if (choice < 0 && !name.empty()) return false;
  look.choices[index] = choice;
  return true;
}

// The text belongs to the rig, so the view must not outlive it.
std::string_view Figure::Attachment(std::string_view slotName) const {
  if (!HasSlot(slotName)) return {};
  const auto index = static_cast<size_t>(IndexOf(rig->slots, slotName));
  const int choice = ChoiceShown(index, CurrentSet());
  if (!AttachmentOf(rig->slots[index], choice, IndexOf(rig->skins, look.skin))) return {};
  return rig->slots[index].choices[static_cast<size_t>(choice)].name;
}

// A slot hidden by the set stays hidden whatever else is asked; after that the motion decides, and
// last the choice made by code. Needs a rig.
int Figure::ChoiceShown(size_t slot, const Rig::MotionSet* set) const {
  const bool isHidden = set && std::ranges::count(set->hiddenSlots, slot) > 0;
  return isHidden ? Rig::Nothing : CurrentPose().slots[slot].shows.value_or(look.choices[slot]);
}

void Figure::UseSet(std::string name) {
  look.set = std::move(name);
  look.swaps.clear();
  // A loop goes over to the new set's motion at the time it has reached: a walk at 0.4 seconds
  // goes on from 0.4. A motion that plays once keeps its pointer and ends as it began.
  if (playing.loops) playing.motion = FindMotion(playing.name);
  isPosed = false;
}

const Rig::MotionSet* Figure::CurrentSet() const {
  const int index = IndexOf(rig->sets, look.set);
  return index < 0 ? nullptr : &rig->sets[static_cast<size_t>(index)];
}

// A swap for something that the rig lacks leaves the usual motion, so that whoever waits for its end sees one.
const Rig::Motion* Figure::FindMotion(const std::string& name) const {
  if (!rig) return nullptr;
  int index = IndexOf(rig->motions, name);
  const Rig::MotionSet* set = CurrentSet();
  // The figure's own swaps come last and so win over the set's. Both are looked up by the original
  // name, so swaps don't chain: with a to b and b to c, asking for a gives b.
  for (const auto* swaps : {set ? &set->swaps : nullptr, &look.swaps}) {
    const int swapped = swaps && swaps->contains(name) ? IndexOf(rig->motions, swaps->at(name)) : -1;
    if (swapped >= 0) index = swapped;
  }
  return index < 0 ? nullptr : &rig->motions[static_cast<size_t>(index)];
}

bool Figure::Play(const std::string& motion, bool loops, double fade) {
  // Checked first, so that a failed call leaves the present motion and the animator as they were.
  if (!FindMotion(motion)) {
    Log::Warning("{} has no motion \"{}\"", Name(), motion);
    return false;
  }
  if (const auto animator = GetComponent<Animator>(); animator && rig->animator) animator->SetEnabled(false);
  BeginMotion(motion, 0, fade);
  // BeginMotion has just replaced all of playing, so these two must be set after it. The caller's
  // wish for a loop overrides the motion's own.
  playing.loops = loops;
  playing.isByCode = true;
  return true;
}

std::string_view Figure::MotionName() const { return playing.motion ? playing.motion->name : std::string_view(); }

bool Figure::IsPlaying() const {
  return playing.motion && (playing.loops || playing.raisedTo + timeSlack < playing.motion->length);
}

std::optional<IMotionPlayer::Timing> Figure::TimingOf(const std::string& name) const {
  // The running motion may have been chosen before a swap, so its own length counts, not that of
  // the motion its name would now find.
  const Rig::Motion* motion = name == playing.name ? playing.motion : FindMotion(name);
  return motion ? std::optional(Timing{motion->length, motion->loops}) : std::nullopt;
}

void Figure::BeginMotion(const std::string& name, double time, double fade) {
  const Rig::Motion* motion = FindMotion(name);
  if (!motion) return;
  // The new value is complete before it is assigned, so CurrentPose here still gives the old
  // motion, even halfway through a fade. Starting raisedTo a little before the time lets an event
  // at the very start be raised.
  playing = {.name = name,
             .motion = motion,
             .loops = motion->loops,
             .time = time,
             .raisedTo = time - 3 * timeSlack,
             .fade = fade,
             .before = fade > 0 ? CurrentPose() : Pose()};
  beginnings++;
  isPosed = false;
}

void Figure::PlayMotionTo(double time, double seconds) {
  if (!playing.motion) return;
  playing.time = time;
  playing.fadeTime += seconds;
  isPosed = false;
  // A listener may set another rig or begin another motion. The held pointer keeps the event list
  // alive meanwhile, and the count stops the remaining events of the old motion.
  const RigPtr held = rig;
  const int beginning = beginnings;
  // Never goes back, so rewinding raises nothing twice: raised to 0.5 and set to 0.4, it stays at
  // 0.5. Time isn't wrapped for loops here; CurrentPose does that.
  const double from = std::exchange(playing.raisedTo, std::max(time, playing.raisedTo));
  ForEachEvent(playing.motion->events, playing.loops ? playing.motion->length : 0, from, time,
               [&](const ClipEvent& event) {
                 if (beginnings == beginning) onEvent(event.operation);
               });
}

void Figure::OnLateUpdate() {
  const double seconds = Time::Delta();
  // Only a motion begun by Play advances here. Others wait for their caller to use PlayMotionTo.
  if (playing.isByCode) PlayMotionTo(std::max(0.0, playing.time + seconds), seconds);
}

const Pose& Figure::CurrentPose() const {
  // Whatever changes the rig, motion or time must clear isPosed, or the old pose is returned.
  // There must be a rig.
  if (std::exchange(isPosed, true)) return pose;
  const double length = playing.motion ? playing.motion->length : 0, time = playing.time + timeSlack;
  // A loop of 1 second at 2.5 shows its moment 0.5. The slack keeps rounding from leaving the time
  // just short of a key.
  pose.Take(*rig, playing.motion, playing.loops && length > 0 ? std::fmod(time, length) : time);
  if (playing.fade > 0 && playing.fadeTime < playing.fade)
    pose.MixWith(playing.before, static_cast<float>(playing.fadeTime / playing.fade));
  // Bones are built from the joints, so this comes after the mixing. At 0.05 of a 0.2 second fade,
  // the new motion has a share of 0.25.
  pose.Place(*rig);
  return pose;
}

std::optional<Vector2> Figure::BonePosition(std::string_view bone) const {
  const int index = rig ? IndexOf(rig->bones, bone) : -1;
  if (index < 0) return std::nullopt;
  const auto at = static_cast<size_t>(index);
  return CurrentPose().bones[at].Apply(rig->bones[at].at) * rig->scale;
}

void Figure::Draw(Painter& painter, const Paint& paint) const {
  if (!rig) return;
  const Pose& shown = CurrentPose();
  const Affine2 transform = paint.transform * Affine2::Scale({rig->scale, rig->scale});
  const int skin = IndexOf(rig->skins, look.skin);
  const Rig::MotionSet* set = CurrentSet();
  // A camera that draws everything with one material goes before the pages' own.
  const bool isReplaced = paint.material != Material().get();
  MeshRun& run = MeshRun::Shared();
  for (size_t i = 0; i < rig->slots.size(); i++) {
    const Rig::Slot& slot = rig->slots[i];
    const Rig::Attachment* attachment = AttachmentOf(slot, ChoiceShown(i, set), skin);
    const TexturePtr texture = attachment ? Page(attachment->page) : nullptr;
    if (!texture) continue;
    // The index is in range, since Page has found a texture there.
    const PageLook& page = look.pages[attachment->page];
    // Every factor can only be seen through the others: a slot at alpha 1, posed at 0.5 on a page
    // at 0.5, is painted at 0.25.
    Engine::Color color = slot.color * shown.slots[i].color;
    color.a *= shown.slots[i].alpha * page.alpha;
    if (color.a <= 0) continue;
    const auto* material = page.material && !isReplaced ? page.material.get() : paint.material;
    run.Use(painter, texture, {transform, paint.color, material, slot.isAdditive});
    run.Add(*attachment, shown, color);
  }
  run.Finish(painter);
}

void Figure::OnCopied(const Component& original) {
  Graphic::OnCopied(original);
  const auto& other = static_cast<const Figure&>(original);
  rig = other.rig;
  look = other.look;
  // The motion pointer stays valid in the copy because both figures share the rig.
  playing = other.playing;
}

void BoneFollower::Follow(Ref<Figure> followed, std::string name) {
  figure = std::move(followed);
  bone = std::move(name);
  Snap();
}

// Without a figure or such a bone the object stays where it is. Depth comes from the figure, as
// bones have none.
void BoneFollower::Snap() {
  const auto place = figure ? figure->BonePosition(bone) : std::nullopt;
  if (!place) return;
  const Transform& transform = figure->GetObject().GetTransform();
  GetObject().GetTransform().SetStagePosition({transform.ToStage().Apply(*place), transform.StagePosition().z});
}

void BoneFollower::OnEnable() { Followers().push_back(this); }
void BoneFollower::OnDisable() { std::erase(Followers(), this); }

void BoneFollower::OnCopied(const Component& original) {
  const auto& other = static_cast<const BoneFollower&>(original);
  figure = Counterpart(*this, original, other.figure);
  bone = other.bone;
}

}  // namespace Engine
