#pragma once
#include <span>
#include <vector>

#include "engine/render/AtlasPacker.h"
#include "engine/render/UIVertex.h"
#include "engine/render/device/GraphicsDevice.h"

namespace Engine {

// Collects triangles in pixels, cuts them to what may show, and sorts them into few draw calls. A thing joins an
// earlier call when nothing that lies between the two in order lies between them on the screen, too.
class DrawRecorder {
 public:
  // Instead of a texture: plain colour.
  static constexpr TextureId Plain = 0xfffffffe;

  DrawRecorder() = default;
  ~DrawRecorder();
  DrawRecorder(const DrawRecorder&) = delete;
  DrawRecorder& operator=(const DrawRecorder&) = delete;

  void Begin(TextureId target, Vector2 size, const std::optional<Color>& clear);
  // Valid until the next Begin.
  const DrawList& End();
  Vector2 Size() const { return size; }
  // The one between its Begin and End, if any.
  static DrawRecorder* Active() { return active; }

  // While it has a list, triangles go there as they are, and not onto the picture.
  void Divert(std::vector<UIVertex>* to) { diverted = to; }
  bool IsDiverted() const { return diverted; }
  // Of the vertices that follow, up to the next Start: the corners of their picture, and their place in a text.
  void SetPicture(Vector2 lowerLeft, Vector2 upperRight);
  void SetCharacter(int index) { source.character = index; }

  // What follows belongs to one thing with these bounds. False when none of it can show.
  bool Start(TextureId texture, const Material* material, const Rect& bounds, bool isOpaque);
  // From the lower left to the upper right corner.
  void Upright(DrawVertex from, DrawVertex to);
  // Corners in order around the area.
  void Quad(const DrawVertex (&corners)[4]);
  void Triangle(const DrawVertex (&corners)[3]);
  void Mesh(std::span<const DrawVertex> vertices, std::span<const uint16_t> triangles);

  void PushClip(const Rect& rect);
  // What is drawn between the two becomes the mask of what follows, up to PopClip. No other mask may begin in between.
  void BeginMask();
  void EndMask();
  void PopClip();
  const Rect& Clip() const { return clips.back().rect; }

 private:
  struct ClipArea {
    Rect rect;
    int maskDepth = 0;  // 0: none
    int16_t maskOffset[2]{};
  };
  struct Batch {
    TextureId texture;
    int maskDepth;
    const Material* material;
    bool isOpaque;
    Rect bounds;              // around all its things
    std::vector<Rect> areas;  // of each thing
    std::vector<uint32_t> indices;
    std::shared_ptr<const Material> owner;  // keeps the material until the picture is drawn

    bool Matches(const Batch& other) const {
      return texture == other.texture && maskDepth == other.maskDepth && material == other.material;
    }
    bool Overlaps(const Rect& rect) const;
  };
  static constexpr int SheetSize = 4096;
  // A texture for all masks of one depth; deeper ones are drawn through it.
  struct MaskSheet {
    TextureId texture{};
    int generation{};
    int width{}, height{};
    int usedWidth{}, usedHeight{};
    AtlasPacker packer{SheetSize, SheetSize};
    std::vector<Batch> batches;
  };
  Batch& FindBatch(const Batch& wanted);
  void Add(std::span<const DrawVertex> vertices);
  uint32_t AddVertices(std::span<const DrawVertex> vertices);
  void AddDiverted(const DrawVertex& vertex);
  void AddCut(const DrawVertex (&corners)[3]);
  void FinishPass(DrawPass pass, std::vector<Batch>& batches);
  static Rect BoundsOf(const std::vector<Batch>& batches);
  static void MoveToSheet(std::vector<Batch>& shape, MaskSheet& sheet);
  static void PrepareTexture(MaskSheet& sheet);

  static inline DrawRecorder* active = nullptr;
  std::vector<UIVertex>* diverted = nullptr;
  UIVertex source;  // what the vertices of the current thing have in common
  DrawList list;
  Vector2 size;
  DrawPass mainPass;
  std::vector<Batch> batches;
  size_t batch = 0;
  std::vector<ClipArea> clips;
  std::vector<MaskSheet> sheets;
  std::vector<Batch> outerBatches;  // set aside while a mask is drawn
  size_t firstMaskVertex = 0;
  bool isInside = true;  // the current thing needs no cutting
};

}  // namespace Engine
