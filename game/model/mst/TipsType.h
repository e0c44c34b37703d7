#pragma once

namespace Varek::Model::Mst {

// The occasions on which hints are shown.
enum class TipsType { Quest, Gvg, Character };

}  // namespace Varek::Model::Mst
