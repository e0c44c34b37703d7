#pragma once
#include "game/view/quest_event_map/board/MapPieces.h"

namespace Varek::View::QuestEventMap {

class MapConfig;

// The spaces of a board with the lines between them, and the ways along these.
class MapGraph : public Component {
 public:
  struct Node {
    Ref<MapSpace> space;
    bool isPrimary{};
  };
  struct Edge {
    int indexFrom{}, indexTo{};
    Ref<MapSpaceConnection> connection;
  };

  void Build(const MapConfig& config);
  void Clear();

  int GetSpaceCount() const { return static_cast<int>(nodeArray.size()); }
  Ref<MapSpace> GetSpace(int index) const;  // none behind the last one
  const Edge* FindEdge(int indexFrom, int indexTo) const;
  std::vector<Ref<MapSpaceConnection>> GetConnectionsTo(int indexTo) const;

  // The spaces on the way, with both ends. Between spaces that no lines connect it is a leap from one to the other.
  std::vector<int> GeneratePathIndexList(int indexFrom, int indexTo) const;
  float CalcEdgeDistance(int indexFrom, int indexTo) const;
  // Between neighbours: 0 is at the first one, 1 at the second.
  Vector2 GetEdgePosition(int indexFrom, int indexTo, float progress) const;
  int GetIndexInMainGraph(int targetSpaceIndex) const;  // counted along the main route; -1: it lies beside that

 private:
  // A way from the start to where no line leads on.
  struct Path {
    bool isPrimary{};
    std::vector<int> nodeIndexes;
  };
  struct Walk {
    std::vector<std::vector<int>> onward;  // from each space
    std::vector<bool> isPassed;
    std::vector<int> way;
  };
  void FindPaths(Walk& walk, int space);
  const Path* PathWith(int index) const;

  std::vector<Node> nodeArray;  // by space
  std::vector<Edge> edgeArray;
  std::vector<Path> paths;
};

}  // namespace Varek::View::QuestEventMap
