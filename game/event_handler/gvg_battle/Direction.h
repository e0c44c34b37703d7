#pragma once

namespace Varek::View::Common {

// The side of a guild battle's stage that the player looks at. Towards the left the stage moves to the right.
enum class Direction { Right = -1, Center, Left };

}  // namespace Varek::View::Common

namespace Varek {
using View::Common::Direction;
}  // namespace Varek
