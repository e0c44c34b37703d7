/*
 * Turns shapes into one list of vertices and indices, with a pass for each mask sheet in use and
 * then one for the picture. Start chooses the batch for a thing and decides whether it needs
 * cutting; the shape calls after it add vertices to the list and indices to that batch. Masks are
 * recorded in the same way, then moved to a place on a sheet, and what follows carries the offset
 * to that place. End joins the indices of the batches and fills in the textures, which may change
 * until then.
 */
#include "engine/render/DrawRecorder.h"

#include <algorithm>
#include <utility>

#include "engine/core/Log.h"
#include "engine/render/Atlas.h"

namespace Engine {

// How far back a matching call is looked for, and how many areas are compared one by one.
static constexpr size_t FarthestBatch = 16;
static constexpr size_t MostAreas = 256;

DrawRecorder::~DrawRecorder() {
  if (active == this) active = nullptr;
  for (const MaskSheet& sheet : sheets) {
    // A texture of an earlier device isn't the current one's to delete. The callback holds only
    // the id, as the recorder may be gone when it runs.
    if (sheet.texture == 0 || sheet.generation != GraphicsDevice::Generation()) continue;
    GraphicsDevice::AfterFrame([id = sheet.texture] { GraphicsDevice::Current().DeleteTexture(id); });
  }
}

void DrawRecorder::Begin(TextureId target, Vector2 newSize, const std::optional<Color>& clear) {
  active = this;
  diverted = nullptr;
  size = newSize;
  list.vertices.clear();
  list.indices.clear();
  list.passes.clear();
  batches.clear();
  mainPass = {.target = target, .width = static_cast<int>(size.x), .height = static_cast<int>(size.y), .clear = clear};
  // The whole target is the lowest clip. PopClip never removes it, so there is one to read at any
  // time after Begin.
  clips = {{.rect = {0, 0, size.x, size.y}}};
  // Only the places on the sheets are given up; their textures stay for the next picture.
  for (MaskSheet& sheet : sheets) {
    sheet.packer = AtlasPacker(SheetSize, SheetSize);
    sheet.batches.clear();
    sheet.usedWidth = sheet.usedHeight = 0;
  }
}

const DrawList& DrawRecorder::End() {
  active = nullptr;
  // From the outermost depth inwards: a mask inside another is drawn through the sheet before its
  // own, whose texture has to be prepared and filled by then.
  for (MaskSheet& sheet : sheets) {
    if (sheet.batches.empty()) continue;
    PrepareTexture(sheet);
    FinishPass({.target = sheet.texture,
                .width = sheet.width,
                .height = sheet.height,
                .isUpward = true,
                .clear = Color::Clear()},
               sheet.batches);
  }
  FinishPass(mainPass, batches);
  return list;
}

void DrawRecorder::FinishPass(DrawPass pass, std::vector<Batch>& from) {
  for (Batch& b : from) {
    if (b.indices.empty()) continue;
    // The atlas may have grown since Start, which gives it another texture, so its id is looked up
    // only now.
    const TextureId texture = b.texture == Atlas::Id ? Atlas::Current().Texture() : b.texture;
    pass.calls.push_back({.texture = texture == Plain ? 0 : texture,
                          .mask = b.maskDepth ? sheets[static_cast<size_t>(b.maskDepth) - 1].texture : 0,
                          .isOpaque = b.isOpaque,
                          .material = b.owner,
                          .firstIndex = static_cast<uint32_t>(list.indices.size()),
                          .indexCount = static_cast<uint32_t>(b.indices.size())});
    list.indices.insert(list.indices.end(), b.indices.begin(), b.indices.end());
  }
  list.passes.push_back(std::move(pass));
}

bool DrawRecorder::Batch::Overlaps(const Rect& rect) const {
  if (!bounds.Overlaps(rect)) return false;
  // Start stops adding areas once there are more than MostAreas. The list may then lack some, so
  // the bounds alone decide, which at worst costs a draw call but never the right order.
  return areas.size() > MostAreas || std::ranges::any_of(areas, [&](const Rect& a) { return a.Overlaps(rect); });
}

DrawRecorder::Batch& DrawRecorder::FindBatch(const Batch& wanted) {
  const size_t last = batches.size() - std::min(batches.size(), FarthestBatch);
  // From the newest back, as joining an earlier batch means being drawn before all later ones. The
  // first that doesn't match but overlaps ends the search, since the thing has to stay above it. A
  // match is tested first, because the thing is added behind what that batch already holds.
  for (size_t i = batches.size(); i-- > last;) {
    if (batches[i].Matches(wanted)) return batches[i];
    if (batches[i].Overlaps(wanted.bounds)) break;
  }
  Batch& made = batches.emplace_back(wanted);
  if (made.material) made.owner = made.material->weak_from_this().lock();
  return made;
}

// Has to be called anew after the clip changes: the batch and the need for cutting are settled
// here, while the shape calls read the clip again for its edges and mask offset.
bool DrawRecorder::Start(TextureId texture, const Material* material, const Rect& bounds, bool isOpaque) {
  source = {.texture = texture};
  // An assignment: diverted things count as inside, so that no shape is cut and the clip isn't
  // even read.
  if (diverted) return isInside = texture != 0;
  const ClipArea& clip = clips.back();
  const Rect visible = bounds.Intersection(clip.rect);
  if (visible.IsEmpty() || texture == 0) return false;
  isInside = visible == bounds;
  // A material or a mask can make parts see-through whatever the caller says, and one such thing
  // makes its whole batch not opaque.
  isOpaque = isOpaque && !material && clip.maskDepth == 0;
  Batch& found = FindBatch({texture, clip.maskDepth, material, isOpaque, visible, {}, {}, {}});
  found.isOpaque = found.isOpaque && isOpaque;
  found.bounds = Rect::FromCorners(
      {std::min(found.bounds.x, visible.x), std::min(found.bounds.y, visible.y)},
      {std::max(found.bounds.Max().x, visible.Max().x), std::max(found.bounds.Max().y, visible.Max().y)});
  if (found.areas.size() <= MostAreas) found.areas.push_back(visible);
  // A number and not a pointer, as the batches may move in memory when another is added.
  batch = static_cast<size_t>(&found - batches.data());
  return true;
}

void DrawRecorder::SetPicture(Vector2 lowerLeft, Vector2 upperRight) {
  // Limited before the conversion, which is undefined for a float outside the range of the type.
  const auto pixel = [](float f) { return static_cast<uint16_t>(std::clamp(f, 0.0f, 65535.0f)); };
  source.bounds = {pixel(lowerLeft.x), pixel(upperRight.y), pixel(upperRight.x), pixel(lowerLeft.y)};
}

void DrawRecorder::AddDiverted(const DrawVertex& vertex) {
  const auto part = [&](int shift) { return static_cast<float>(vertex.color >> shift & 255); };
  UIVertex& added = diverted->emplace_back(source);
  // Undoes the multiplication by alpha: a part of 100 with an alpha of 200 becomes 0.5. An alpha
  // of 0 can't be divided by; such a colour only adds light, so it keeps its parts, is marked as
  // additive and gets full alpha.
  added.isAdditive = part(24) == 0;
  const float full = added.isAdditive ? 255 : part(24);
  added.position = vertex.position;
  added.color = {part(0) / full, part(8) / full, part(16) / full, full / 255};
  added.uv0 = vertex.uv;
  added.uv1 = {vertex.place[0], vertex.place[1]};
}

// The point at the fraction t of an edge. Picture bounds and mask offset are left out, as
// AddVertices fills them in after the cut.
static DrawVertex Between(const DrawVertex& from, const DrawVertex& to, float t) {
  const auto mix = [t](auto a, auto b) {
    return static_cast<decltype(a)>(static_cast<float>(a) + (static_cast<float>(b) - static_cast<float>(a)) * t);
  };
  DrawVertex v{from.position + (to.position - from.position) * t, from.uv + (to.uv - from.uv) * t, 0};
  for (int shift = 0; shift < 32; shift += 8) {
    v.color |=
        static_cast<uint32_t>(mix(static_cast<uint8_t>(from.color >> shift), static_cast<uint8_t>(to.color >> shift)))
        << shift;
  }
  for (int i : {0, 1}) v.place[i] = mix(from.place[i], to.place[i]);
  return v;
}

// Puts both ends in order along one axis and cuts them to what lies between low and high. False when that is nothing.
static bool CutAxis(DrawVertex& from, DrawVertex& to, float Vector2::* axis, float low, float high) {
  const int i = axis == &Vector2::x ? 0 : 1;
  // Picture coordinates change ends together with the position, so that a mirrored picture stays
  // mirrored.
  if (from.position.*axis > to.position.*axis) {
    std::swap(from.position.*axis, to.position.*axis);
    std::swap(from.uv.*axis, to.uv.*axis);
    std::swap(from.place[i], to.place[i]);
  }
  const float start = from.position.*axis, length = to.position.*axis - start;
  // Fractions of the length that remain. From 90 to 110 with a clip from 100 to 200 they are 0.5
  // and 1, so a picture coordinate from 0 to 1 is cut to 0.5 to 1.
  const float cutStart = std::max(0.0f, (low - start) / length), cutEnd = std::min(1.0f, (high - start) / length);
  if (!(cutStart < cutEnd)) return false;
  const auto cut = [&](auto& a, auto& b) {
    const auto first = static_cast<float>(a), extent = static_cast<float>(b) - first;
    a = static_cast<std::remove_reference_t<decltype(a)>>(first + extent * cutStart);
    b = static_cast<std::remove_reference_t<decltype(b)>>(first + extent * cutEnd);
  };
  cut(from.position.*axis, to.position.*axis);
  cut(from.uv.*axis, to.uv.*axis);
  cut(from.place[i], to.place[i]);
  return true;
}

void DrawRecorder::Upright(DrawVertex from, DrawVertex to) {
  if (!isInside) {
    const Vector2 low = clips.back().rect.Min(), high = clips.back().rect.Max();
    if (!CutAxis(from, to, &Vector2::x, low.x, high.x) || !CutAxis(from, to, &Vector2::y, low.y, high.y)) return;
  }
  // The lower two corners take their colour from `from`, the upper two from `to`, so a colour can
  // change from bottom to top.
  DrawVertex corners[4] = {from, from, to, to};
  corners[1].position.x = to.position.x;
  corners[1].uv.x = to.uv.x;
  corners[1].place[0] = to.place[0];
  corners[3].position.x = from.position.x;
  corners[3].uv.x = from.uv.x;
  corners[3].place[0] = from.place[0];
  Add(corners);
}

void DrawRecorder::Quad(const DrawVertex (&corners)[4]) {
  if (isInside) return Add(corners);
  AddCut({corners[0], corners[1], corners[2]});
  AddCut({corners[2], corners[3], corners[0]});
}

void DrawRecorder::Triangle(const DrawVertex (&corners)[3]) {
  if (isInside) return Add(corners);
  AddCut(corners);
}

// Cuts along one side of the clip after another; what remains is a polygon of up to seven corners.
void DrawRecorder::AddCut(const DrawVertex (&corners)[3]) {
  const Rect& clip = clips.back().rect;
  DrawVertex polygon[8] = {corners[0], corners[1], corners[2]}, cut[8];
  size_t count = 3;
  // `depth` is the distance to one side of the clip, negative outside. An edge from 3 to -1
  // crosses it at 3 / 4 of its length. As the signs differ there, the divisor is never 0.
  const auto cutAlong = [&](auto depth) {
    size_t kept = 0;
    for (size_t i = 0; i < count; i++) {
      const DrawVertex &from = polygon[i], &to = polygon[(i + 1) % count];
      const float a = depth(from.position), b = depth(to.position);
      if (a >= 0) cut[kept++] = from;
      if ((a >= 0) != (b >= 0)) cut[kept++] = Between(from, to, a / (a - b));
    }
    count = kept;
    std::copy_n(cut, count, polygon);
  };
  const Vector2 low = clip.Min(), high = clip.Max();
  cutAlong([&](Vector2 p) { return p.x - low.x; });
  cutAlong([&](Vector2 p) { return high.x - p.x; });
  cutAlong([&](Vector2 p) { return p.y - low.y; });
  cutAlong([&](Vector2 p) { return high.y - p.y; });
  if (count >= 3) Add({polygon, count});
}

void DrawRecorder::Mesh(std::span<const DrawVertex> vertices, std::span<const uint16_t> triangles) {
  if (diverted) {
    for (const uint16_t index : triangles) AddDiverted(vertices[index]);
    return;
  }
  if (!isInside) {
    // Each triangle gets corners of its own here, as cutting may change them; uncut meshes share
    // theirs.
    for (size_t i = 0; i + 2 < triangles.size(); i += 3) {
      AddCut({vertices[triangles[i]], vertices[triangles[i + 1]], vertices[triangles[i + 2]]});
    }
    return;
  }
  const uint32_t first = AddVertices(vertices);
  for (const uint16_t index : triangles) batches[batch].indices.push_back(first + index);
}

// A convex polygon.
void DrawRecorder::Add(std::span<const DrawVertex> vertices) {
  if (diverted) {
    for (size_t i = 2; i < vertices.size(); i++)
      for (const size_t corner : {size_t{0}, i - 1, i}) AddDiverted(vertices[corner]);
    return;
  }
  const uint32_t first = AddVertices(vertices);
  auto& indices = batches[batch].indices;
  // A fan around the first corner: five corners give 0 1 2, 0 2 3 and 0 3 4. That is right only
  // for convex shapes, which cutting a triangle by straight lines preserves.
  for (uint32_t i = 2; i < vertices.size(); i++) indices.insert(indices.end(), {first, first + i - 1, first + i});
}

uint32_t DrawRecorder::AddVertices(std::span<const DrawVertex> vertices) {
  const size_t first = list.vertices.size();
  const ClipArea& clip = clips.back();
  list.vertices.insert(list.vertices.end(), vertices.begin(), vertices.end());
  if (batches[batch].material) {
    for (size_t i = first; i < list.vertices.size(); i++) std::ranges::copy(source.bounds, list.vertices[i].bounds);
  }
  if (clip.maskDepth) {
    for (size_t i = first; i < list.vertices.size(); i++) std::copy_n(clip.maskOffset, 2, list.vertices[i].maskOffset);
  }
  return static_cast<uint32_t>(first);
}

void DrawRecorder::PushClip(const Rect& rect) {
  // A copy, so that a mask around it stays in force within the smaller rectangle.
  ClipArea clip = clips.back();
  clip.rect = clip.rect.Intersection(rect);
  clips.push_back(clip);
}

void DrawRecorder::PopClip() {
  if (clips.size() > 1) clips.pop_back();
}

void DrawRecorder::BeginMask() {
  // The mask gets batches of its own, but its vertices go into the common list, so their start is
  // noted for EndMask to move them.
  outerBatches = std::exchange(batches, {});
  firstMaskVertex = list.vertices.size();
}

void DrawRecorder::EndMask() {
  std::vector<Batch> shape = std::exchange(batches, std::move(outerBatches));
  // Pushed before any return, so that each EndMask has its PopClip. With an empty shape the clip
  // is empty, and Start then refuses what follows.
  clips.push_back(clips.back());
  ClipArea& clip = clips.back();
  clip.rect = clip.rect.Intersection(BoundsOf(shape));
  if (clip.rect.IsEmpty()) return;

  const auto depth = static_cast<size_t>(clip.maskDepth);
  if (sheets.size() <= depth) sheets.resize(depth + 1);
  MaskSheet& sheet = sheets[depth];
  const Rect area = BoundsOf(shape);
  const auto spot = sheet.packer.Add(static_cast<int>(area.width), static_cast<int>(area.height));
  if (!spot) return Log::Warning("A picture has too many masks; one of them is only a rectangle");
  // From the screen to the sheet: an area at 100 with its spot at 10 gives -90, so a vertex at 130
  // moves to 40.
  const int shift[2] = {spot->x - static_cast<int>(area.x), spot->y - static_cast<int>(area.y)};
  for (size_t i = firstMaskVertex; i < list.vertices.size(); i++) {
    DrawVertex& v = list.vertices[i];
    v.position += {static_cast<float>(shift[0]), static_cast<float>(shift[1])};
    // The shape may itself lie in an outer mask, whose place must stay the same although the
    // vertex moves. With an offset of 20, 130 meant 150 there; now 40 needs an offset of 110.
    for (int axis : {0, 1}) v.maskOffset[axis] = static_cast<int16_t>(v.maskOffset[axis] - shift[axis]);
  }
  MoveToSheet(shape, sheet);
  sheet.usedWidth = std::max(sheet.usedWidth, spot->x + spot->width);
  sheet.usedHeight = std::max(sheet.usedHeight, spot->y + spot->height);
  // Only now, as the shape itself belonged to the depth outside.
  clip.maskDepth++;
  for (int axis : {0, 1}) clip.maskOffset[axis] = static_cast<int16_t>(shift[axis]);
}

// In whole pixels.
Rect DrawRecorder::BoundsOf(const std::vector<Batch>& batches) {
  if (batches.empty()) return {};
  Vector2 low = batches[0].bounds.Min(), high = batches[0].bounds.Max();
  for (const Batch& b : batches) {
    low = {std::min(low.x, b.bounds.x), std::min(low.y, b.bounds.y)};
    high = {std::max(high.x, b.bounds.Max().x), std::max(high.y, b.bounds.Max().y)};
  }
  return Rect::FromCorners({std::floor(low.x), std::floor(low.y)}, {std::ceil(high.x), std::ceil(high.y)});
}

// Masks never overlap on their sheet, so only the order within each one matters.
void DrawRecorder::MoveToSheet(std::vector<Batch>& shape, MaskSheet& sheet) {
  // Never goes back, so the batches of one mask keep their order. If the sheet has A and B, a mask
  // of B and A joins B and adds another A behind it.
  size_t next = 0;
  for (Batch& b : shape) {
    while (next < sheet.batches.size() && !sheet.batches[next].Matches(b)) next++;
    if (next == sheet.batches.size()) {
      sheet.batches.push_back(std::move(b));
    } else {
      Batch& joined = sheet.batches[next];
      joined.isOpaque = joined.isOpaque && b.isOpaque;
      joined.indices.insert(joined.indices.end(), b.indices.begin(), b.indices.end());
    }
  }
}

// Grows in steps, as masks that move would ask for a new texture in every frame otherwise.
void DrawRecorder::PrepareTexture(MaskSheet& sheet) {
  auto& device = GraphicsDevice::Current();
  const bool isLost = sheet.generation != GraphicsDevice::Generation();
  if (!isLost && sheet.usedWidth <= sheet.width && sheet.usedHeight <= sheet.height) return;
  if (!isLost && sheet.texture) device.DeleteTexture(sheet.texture);
  // Rounded up to steps of 256, so 300 becomes 512, and never smaller than before in either
  // direction.
  sheet.width = std::max(sheet.width, (sheet.usedWidth + 255) / 256 * 256);
  sheet.height = std::max(sheet.height, (sheet.usedHeight + 255) / 256 * 256);
  sheet.texture = device.CreateTexture(sheet.width, sheet.height, {});
  sheet.generation = GraphicsDevice::Generation();
}

}  // namespace Engine
