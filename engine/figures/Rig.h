#pragma once
#include <map>

#include "engine/core/Geometry.h"
#include "engine/motion/AnimatorData.h"

namespace Engine {

class Json;
struct Rig;
using RigPtr = std::shared_ptr<const Rig>;

// The build and the motions of a jointed figure; docs/figures-and-effects.md has the file's format. It holds no
// pictures and never changes, so all figures of a kind share one. Lengths are pixels of the figure as it stands at
// rest.
struct Rig {
  // None, with a line in the log that has the name, when it is no rig. These three are safe on any thread.
  static RigPtr Read(std::string_view text, const std::string& name);
  static RigPtr From(const Json& file, const std::string& name);
  static RigPtr BuiltIn(const std::string& name);  // assets/rigs/<name>.json, read once
  // What scene data means by the name: an asset of its bundle, or else one that is built in.
  static RigPtr Named(const std::string& name);

  struct Page {
    std::string name;
    Vector2 size;
    std::string picture;  // a sprite's name, for figures that are given none
  };
  struct Bone {
    std::string name;
    int parent = -1;  // comes before it
    Vector2 at;
  };

  struct Vertex {
    struct Weight {
      size_t bone{};
      float share{};
    };
    Vector2 position, uv;
    std::vector<Weight> weights;  // their shares add up to 1
  };
  // A picture is a mesh of four corners on one bone.
  struct Attachment {
    size_t page{};
    std::vector<Vertex> vertices;
    std::vector<uint16_t> triangles;
  };

  static constexpr int Nothing = -1;  // in place of a choice
  struct Slot {
    // One name that the slot can show, with what the skins have for it.
    struct Choice {
      std::string name;
      std::map<size_t, Attachment> bySkin;
    };
    std::string name;
    std::vector<Choice> choices;
    int shows = Nothing;
    Color color;
    bool isAdditive{};
  };
  struct Skin {
    std::string name;
  };

  struct Motion {
    enum class Property { Offset, Turn, Scale, Color, Alpha, Shows };  // three of a bone, three of a slot
    struct Track : Curve {
      size_t target{};
      Property property{};
    };
    std::string name;
    double length{};
    bool loops{};
    std::vector<Track> tracks;
    std::vector<ClipEvent> events;  // by time; the operation is the name
  };
  struct MotionSet {
    std::string name;
    std::map<std::string, std::string> swaps;
    std::vector<size_t> hiddenSlots;
  };

  std::string name;
  float scale{};  // units a pixel
  std::vector<Page> pages;
  std::vector<Bone> bones;
  std::vector<Slot> slots;  // from the back to the front
  std::vector<Skin> skins;  // the first is "default", which has what the others lack
  std::vector<Motion> motions;
  std::vector<MotionSet> sets;
  AnimatorDataPtr animator;  // may be none
};

}  // namespace Engine
