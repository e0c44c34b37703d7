#pragma once

namespace HolvetGameLib::KeywordFilter {

// How the moderation judges a text: forbidden, doubtful, clean, or not at all.
enum class Result { BLACK, GRAY, OK, ERROR };

}  // namespace HolvetGameLib::KeywordFilter
