#pragma once

namespace Varek::View::CommonCanvas {

// What a gauge is about, as a picture beside it.
enum class LoadingImageType { download, movie, check, connect };

}  // namespace Varek::View::CommonCanvas
