/*
 * Lays out copies of a board's spaces and lines under two parents and answers how to get from one
 * space to another. Build fills nodeArray and edgeArray from the config, then has FindPaths
 * collect the ways that lead from the first space to where no line goes on. Routes and the
 * position on the main route are read from these stored ways, which stay as they are until the
 * next Build or Clear. A space's index is its position in nodeArray. Lines are stored in one
 * direction but can be walked in both.
 */
#include "game/view/quest_event_map/board/MapGraph.h"

#include "game/view/quest_event_map/board/MapConfig.h"

namespace Varek::View::QuestEventMap {

namespace {

// Crossing lines multiply the ways; a board that is meant to be walked has a few.
constexpr size_t mostPaths = 1000;

Ref<SceneObject> MakeParent(const char* name, SceneObject& board) {
  const auto parent = SceneObject::Create(name, &board);
  parent->GetTransform().Stretch();
  return parent;
}

// Gives the length of the way when the index is not on it; callers compare against that.
ptrdiff_t PositionOf(const std::vector<int>& way, int index) { return std::ranges::find(way, index) - way.begin(); }

}  // namespace

void MapGraph::Build(const MapConfig& config) {
  const auto kind = config.GetConnectionKind();
  // Checked before Clear, so an unknown kind throws and leaves the present board standing.
  if (kind != ConnectionKind::StraightLine && kind != ConnectionKind::StraightLineStatic)
    throw std::logic_error(fmt::format("not defined. {}", static_cast<int>(kind)));
  Clear();
  // The spaces lie over the lines.
  const auto connectionsParent = MakeParent("connectionsParent", GetObject());
  const auto spacesParent = MakeParent("spacesParent", GetObject());
  const int count = config.GetSpaceCount();
  for (int i = 0; i < count; i++) {
    const auto space = PlaceCopy(config.GetSpacePrefabAt(i), *spacesParent, config.GetSpacePosition(i));
    nodeArray.push_back({space, config.IsPrimarySpace(i)});
  }
  for (int from = 0; from < count; from++)
    for (const auto& [to, prefab] : config.GetConnectionFrom(from)) {
      const auto connection = PlaceCopy(prefab, *connectionsParent);
      // The target is looked up with at(), so a line to a space that does not exist throws before
      // its edge is stored.
      connection->Connect(nodeArray[static_cast<size_t>(from)].space, nodeArray.at(static_cast<size_t>(to)).space,
                          kind == ConnectionKind::StraightLineStatic);
      edgeArray.push_back({from, to, connection});
    }
  // FindPaths starts at the first space, which an empty board does not have.
  if (count == 0) return;
  Walk walk;
  walk.onward.resize(nodeArray.size());
  walk.isPassed.resize(nodeArray.size());
  for (const auto& edge : edgeArray) walk.onward[static_cast<size_t>(edge.indexFrom)].push_back(edge.indexTo);
  FindPaths(walk, MapConfig::firstPrimarySpaceIndex);
}

void MapGraph::Clear() {
  // These names must match those in Build, or the old parents would stay on the board.
  for (const char* name : {"connectionsParent", "spacesParent"})
    if (const auto parent = GetObject().Child(name)) parent->DestroyNow();
  nodeArray.clear();
  edgeArray.clear();
  paths.clear();
}

void MapGraph::FindPaths(Walk& walk, int space) {
  const auto index = static_cast<size_t>(space);
  walk.isPassed[index] = true;
  walk.way.push_back(space);
  bool isEnd = true;
  for (const int next : walk.onward[index]) {
    // A line back to where the way has come from would lead on for ever.
    if (walk.isPassed[static_cast<size_t>(next)]) continue;
    isEnd = false;
    if (paths.size() < mostPaths) FindPaths(walk, next);
  }
  // The last space alone decides whether the whole way counts as primary.
  if (isEnd && paths.size() < mostPaths) paths.push_back({nodeArray[index].isPrimary, walk.way});
  walk.way.pop_back();
  walk.isPassed[index] = false;
}

Ref<MapSpace> MapGraph::GetSpace(int index) const {
  if (index >= GetSpaceCount()) return {};
  return nodeArray.at(static_cast<size_t>(index)).space;
}

const MapGraph::Edge* MapGraph::FindEdge(int indexFrom, int indexTo) const {
  for (const auto& edge : edgeArray)
    if (edge.indexFrom == indexFrom && edge.indexTo == indexTo) return &edge;
  return nullptr;
}

std::vector<Ref<MapSpaceConnection>> MapGraph::GetConnectionsTo(int indexTo) const {
  std::vector<Ref<MapSpaceConnection>> connections;
  for (const auto& edge : edgeArray)
    if (edge.indexTo == indexTo) connections.push_back(edge.connection);
  return connections;
}

const MapGraph::Path* MapGraph::PathWith(int index) const {
  for (const auto& path : paths)
    if (std::ranges::count(path.nodeIndexes, index)) return &path;
  return nullptr;
}

std::vector<int> MapGraph::GeneratePathIndexList(int indexFrom, int indexTo) const {
  if (indexFrom == indexTo) return {indexFrom};
  for (const auto& [isPrimary, way] : paths) {
    const auto from = PositionOf(way, indexFrom), to = PositionOf(way, indexTo), end = std::ssize(way);
    if (from == end || to == end) continue;
    std::vector<int> walk(way.begin() + std::min(from, to), way.begin() + std::max(from, to) + 1);
    // On the way 0 1 2 3, going from 3 to 1 cuts out 1 2 3 and turns it round.
    if (to < from) std::ranges::reverse(walk);
    return walk;
  }
  const Path *pathFrom = PathWith(indexFrom), *pathTo = PathWith(indexTo);
  if (!pathFrom || !pathTo) return {indexFrom, indexTo};
  // Back to where the two branches part, and on from there.
  int pivot = MapConfig::firstPrimarySpaceIndex;
  // The last shared space wins: from 2 to 3 on the ways 0 1 2 and 0 1 3 the pivot is 1, and the
  // walk becomes 2 1 3. The pivot shares a way with either end, so the two calls below go no
  // deeper.
  for (const int index : pathFrom->nodeIndexes)
    if (std::ranges::count(pathTo->nodeIndexes, index)) pivot = index;
  std::vector<int> walk = GeneratePathIndexList(indexFrom, pivot);
  for (const int index : GeneratePathIndexList(pivot, indexTo))
    if (!std::ranges::count(walk, index)) walk.push_back(index);
  return walk;
}

float MapGraph::CalcEdgeDistance(int indexFrom, int indexTo) const {
  const auto walk = GeneratePathIndexList(indexFrom, indexTo);
  float distance = 0;
  for (size_t i = 1; i < walk.size(); i++) {
    const auto* edge = FindEdge(walk[i - 1], walk[i]);
    // A line may be walked against its direction. A leap has no line and adds nothing.
    if (!edge) edge = FindEdge(walk[i], walk[i - 1]);
    if (edge) distance += edge->connection->CalcTotalDistance();
  }
  return distance;
}

Vector2 MapGraph::GetEdgePosition(int indexFrom, int indexTo, float progress) const {
  if (const auto* edge = FindEdge(indexFrom, indexTo)) return edge->connection->GetPosition(progress);
  // Progress is mirrored on a line stored the other way round: 0.25 here is 0.75 there.
  if (const auto* edge = FindEdge(indexTo, indexFrom)) return edge->connection->GetPosition(1 - progress);
  return GetSpace(indexFrom)->GetPosition();
}

int MapGraph::GetIndexInMainGraph(int targetSpaceIndex) const {
  // The first primary way found is the main route; without one the result is -1 too.
  const auto main = std::ranges::find_if(paths, &Path::isPrimary);
  if (main == paths.end()) return -1;
  const auto position = PositionOf(main->nodeIndexes, targetSpaceIndex);
  return position == std::ssize(main->nodeIndexes) ? -1 : static_cast<int>(position);
}

}  // namespace Varek::View::QuestEventMap
