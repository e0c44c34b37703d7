#pragma once
#include "engine/figures/Pose.h"
#include "engine/motion/IMotionPlayer.h"
#include "engine/stage/Sorting.h"

namespace Engine {

// A jointed figure: a rig with pictures and a pose of its own. Colour, alpha and material are those of any graphic.
//
//   figure->SetRig(Rig::BuiltIn("job"));  // gives the object an Animator with the rig's states
//   figure->SetPage(0, sheet);
//   figure->SetAttachment("3.WeaponR", "SWD");
//   figure->onEvent.Add([](const std::string& name) { … });
//
// Motions and their events go on without pictures and out of sight. Slots, skins and bones that it lacks are skipped.
class Figure : public StageGraphic, public IMotionPlayer {
 public:
  const RigPtr& GetRig() const { return rig; }
  // Starts anew, with the slots reset; pages, skin and set stay. None: nothing shows.
  void SetRig(RigPtr value);

  // Pages count in the rig's order. None: the picture that the rig names, or nothing.
  TexturePtr Page(size_t page) const;
  void SetPage(size_t page, TexturePtr texture);
  // For a weapon that fades or glows by itself. No material: that of the figure.
  void SetPageAlpha(size_t page, float alpha) { PageAt(page).alpha = alpha; }
  void SetPageMaterial(size_t page, MaterialPtr material) { PageAt(page).material = std::move(material); }

  const std::string& Skin() const { return look.skin; }
  void SetSkin(std::string name) { look.skin = std::move(name); }
  void ResetSlots();
  bool HasSlot(std::string_view slot) const;
  // An empty name empties the slot. It holds unless the motion sets the slot. False when there is no such thing.
  bool SetAttachment(std::string_view slot, std::string_view name);
  // What shows there now; empty for nothing.
  std::string_view Attachment(std::string_view slot) const;

  // Both change which motion a name stands for; one that plays once is finished first. A set forgets single swaps.
  void UseSet(std::string name);
  void SwapMotion(std::string name, std::string instead) { look.swaps[std::move(name)] = std::move(instead); }
  // By code, from the start; the animator is switched off. False, with a line in the log, when there is none.
  bool Play(const std::string& motion, bool loops = false, double fade = 0);
  std::string_view MotionName() const;
  bool IsPlaying() const;  // false once a motion that doesn't loop has reached its end
  // With the event's name; each comes exactly once.
  Event<const std::string&> onEvent;

  // In the object's own space.
  std::optional<Vector2> BonePosition(std::string_view bone) const;

  void Draw(Painter& painter, const Paint& paint) const override;

  std::optional<Timing> TimingOf(const std::string& motion) const override;
  void BeginMotion(const std::string& motion, double time, double fade) override;
  void PlayMotionTo(double time, double seconds) override;

 protected:
  void OnLateUpdate() override;
  void OnCopied(const Component& original) override;

 private:
  struct PageLook {
    TexturePtr texture, ofRig;
    MaterialPtr material;
    float alpha = 1;
  };
  struct Look {
    std::vector<PageLook> pages;
    std::vector<int> choices;  // what code has put into the slots
    std::string skin = "default", set;
    std::map<std::string, std::string> swaps;
  };
  struct Playing {
    std::string name;  // before any swap
    const Rig::Motion* motion = nullptr;
    bool loops = false, isByCode = false;
    double time = 0, raisedTo = 0;
    double fade = 0, fadeTime = 0;
    Pose before;
  };

  PageLook& PageAt(size_t page);
  const Rig::MotionSet* CurrentSet() const;
  const Rig::Motion* FindMotion(const std::string& name) const;
  const Pose& CurrentPose() const;
  int ChoiceShown(size_t slot, const Rig::MotionSet* set) const;

  RigPtr rig;
  Look look;
  Playing playing;
  int beginnings = 0;  // tells when whoever heard an event has begun another motion
  mutable Pose pose;
  mutable bool isPosed = false;
};

// Keeps its object at a bone of a figure, without the bone's rotation.
class BoneFollower : public Component {
 public:
  // Goes there at once, and in every frame after the animators.
  void Follow(Ref<Figure> figure, std::string bone);
  void Snap();

 protected:
  void OnEnable() override;
  void OnDisable() override;
  void OnCopied(const Component& original) override;

 private:
  Ref<Figure> figure;
  std::string bone;
};

}  // namespace Engine
