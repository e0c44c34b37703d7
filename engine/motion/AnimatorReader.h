#pragma once
#include "engine/data/Json.h"
#include "engine/motion/AnimatorData.h"

namespace Engine {

// Reads what a scene file says about an animator:
//
//   {
//     "parameters": {"IsInitialized": false, "RoleType": 0, "Speed": 1.0, "Open": "trigger"},
//     "states": {
//       "Logo": {
//         "tracks": {
//           "logo.alpha": [[0, 0], [0.5, 1, "OutSine"]],
//           "logo/star.offset": [[0, [0, 80]], [0.4, [0, 0], "OutBack"]]
//         },
//         "events": [[0.2, "PlaySound", "se_common"]],
//         "next": [{"to": "Select", "when": "!IsInitialized", "at": 1}, {"to": "End", "when": "RoleType > 2"}]
//       },
//       "Select": {"length": 2, "loops": true, "speed": 1.5},
//       "End": {}
//     },
//     "any": {"to": "Logo", "when": ["Open", "IsInitialized"], "fade": 0.2},
//     "layers": {"Lock Layer": {"states": {}, "any": []}}
//   }
//
// The first state is where it begins. A key is [time, value, easing on the way to it]; a track is named by the object's
// path and the property (see AnimatedProperty). Without a length a state is as long as its last key. "at" counts in
// lengths of the state; "next": "End" alone means: at the end. All but the states may be left out; without parameters
// every flag and trigger leads to the state of its name. A state with "motion" plays that of the figure on the same
// object, and is as long as it.
//
// Faulty parts are left out, with a line in the log that begins with the origin. None when there are no states.
AnimatorDataPtr ReadAnimator(const Json& json, const std::string& origin);

}  // namespace Engine
