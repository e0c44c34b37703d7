/*
 * Builds the mesh by which a piece of a rig's page hangs on one or more bones. The constructor
 * settles the bones, the page and the way from the page to the rig; then Read takes the vertices
 * from the file or lays a regular grid over the rect. Both go through AddVertex, which gives each
 * point its position, its place in the texture and weights that add up to 1.
 */
#include "engine/figures/AttachmentReader.h"

#include "engine/motion/CurveReader.h"
#include "engine/motion/StrictReader.h"

namespace Engine {

namespace {

using namespace StrictReader;
using Weights = std::vector<Rig::Vertex::Weight>;

// Both limits keep the vertices countable in the 16 bits of a triangle's corner: the finest grid
// has 33 * 33 = 1089.
constexpr int mostCells = 32;
constexpr size_t mostVertices = 4096;

class Reader {
 public:
  Reader(const Json& json, const Rig& rig) : json(json), rig(rig) {
    for (const Json& name : json["bones"].Items()) chain.push_back(Need(rig.bones, name.Text(), "bone"));
    // A single bone is a chain of one. The chain is never empty from here on, which the place
    // below and the weights rely on.
    if (chain.empty()) chain.push_back(Need(rig.bones, json["bone"].Text(), "bone"));
    if (rig.pages.empty()) Refuse("the rig has no pages");
    attachment.page = json.Has("page") ? Need(rig.pages, json["page"].Text(), "page") : 0;
    pageSize = rig.pages[attachment.page].size;
    rect = json.Has("rect") ? ReadRect(json["rect"]) : Rect{0, 0, pageSize.x, pageSize.y};
    // On a page y points down.
    const Vector2 place = rig.bones[chain.front()].at + ReadVector(json["offset"]);
    // Read from the right: the pivot goes to the origin, y is flipped and scaled, then comes the
    // turn, and the pivot ends at the chain's first bone plus the offset.
    fromPage = Affine2::Of(place, json["turn"].Float(), ReadVector(json["scale"], {1, 1}) * Vector2{1, -1}) *
               Affine2::Translation(-ReadVector(json["pivot"], rect.Center()));
  }

  Rig::Attachment Read() {
    if (json.Has("vertices"))
      ReadMesh();
    else
      MakeGrid();
    return std::move(attachment);
  }

 private:
  void MakeGrid() {
    const int columns = json["grid"][0].Int(1), rows = json["grid"][1].Int(1);
    if (std::min(columns, rows) < 1 || std::max(columns, rows) > mostCells) Refuse("the grid is too fine or empty");
    for (int y = 0; y <= rows; y++)
      for (int x = 0; x <= columns; x++)
        AddVertex(rect.Min() + rect.Size() * Vector2(x, y) / Vector2(columns, rows), {});
    for (int cell = 0; cell < columns * rows; cell++) {
      // A row has one vertex more than it has cells, so each row passed adds one. With 2 columns,
      // cell 3 has its top left corner at 3 + 1 = 4 and the one below at 7.
      const int top = cell + cell / columns, bottom = top + columns + 1;
      for (const int corner : {top, top + 1, bottom + 1, bottom + 1, bottom, top})
        attachment.triangles.push_back(static_cast<uint16_t>(corner));
    }
  }

  void ReadMesh() {
    if (json["vertices"].Size() > mostVertices) Refuse("it has too many vertices");
    // The third entry of a vertex may hold its weights by bone; without it they follow from the
    // chain.
    for (const Json& vertex : json["vertices"].Items()) AddVertex(ReadVector(vertex), vertex[2]);
    for (const Json& triangle : json["triangles"].Items()) {
      for (size_t i = 0; i < 3; i++) {
        const int corner = triangle[i].Int(-1);
        // A missing corner reads as -1 and is refused too. The vertices have to be complete before
        // this check.
        if (corner < 0 || corner >= std::ssize(attachment.vertices)) Refuse(triangle.Write() + " is no triangle");
        attachment.triangles.push_back(static_cast<uint16_t>(corner));
      }
    }
  }

  void AddVertex(Vector2 onPage, const Json& weights) {
    // The texture's y counts upwards: 50 below the top of a page 200 high becomes 0.75.
    const Vector2 position = fromPage.Apply(onPage), uv = onPage / pageSize;
    attachment.vertices.push_back(
        {position, {uv.x, 1 - uv.y}, weights.IsNull() ? WeightsAlongChain(position) : ReadWeights(weights)});
  }

  Weights ReadWeights(const Json& shares) const {
    Weights weights;
    float sum = 0;
    for (const auto& [bone, share] : shares.Members()) {
      // A negative share counts as 0. Shares of 3 and 1 end as 0.75 and 0.25, and a sum of 0 is
      // refused because it couldn't be divided by.
      weights.push_back({Need(rig.bones, bone, "bone"), std::max(0.0f, share.Float())});
      sum += weights.back().share;
    }
    if (sum <= 0) Refuse("a vertex has no weight");
    for (auto& weight : weights) weight.share /= sum;
    return weights;
  }

  // The two bones between which it lies share it, the nearer one taking more.
  Weights WeightsAlongChain(Vector2 point) const {
    // With one bone the loop doesn't run and that bone takes everything.
    Weights weights{{chain.front(), 1}};
    std::optional<float> nearest;
    for (size_t i = 1; i < chain.size(); i++) {
      const Vector2 from = rig.bones[chain[i - 1]].at, way = rig.bones[chain[i]].at - from;
      const float square = Vector2::Dot(way, way);
      // How far along the way the point lies, held between the two bones. From (0, 0) to (10, 0)
      // the point (4, 3) has a share of 0.4 and a distance of 3, so the weights are 0.6 and 0.4.
      // If both bones are at one place, the later takes all.
      const float share = square > 0 ? std::clamp(Vector2::Dot(point - from, way) / square, 0.0f, 1.0f) : 1;
      const float distance = (from + way * share - point).Length();
      // Where two stretches are equally near, the earlier one in the chain keeps the point.
      if (nearest && distance >= *nearest) continue;
      nearest = distance;
      weights = {{chain[i - 1], 1 - share}, {chain[i], share}};
    }
    return weights;
  }

  const Json& json;
  const Rig& rig;
  std::vector<size_t> chain;
  Vector2 pageSize;
  Rect rect;
  Affine2 fromPage;
  Rig::Attachment attachment;
};

}  // namespace

Rig::Attachment ReadAttachment(const Json& json, const Rig& rig) {
  // Misspelt or unknown words are refused before anything is read, instead of being passed over.
  AllowOnly(json,
            {"bone", "bones", "page", "rect", "pivot", "offset", "turn", "scale", "grid", "vertices", "triangles"});
  return Reader(json, rig).Read();
}

}  // namespace Engine
