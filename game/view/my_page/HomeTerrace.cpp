/*
 * Ties the HomeTerrace component to the path of its prefab.
 */
#include "game/view/my_page/HomeTerrace.h"

#include "engine/core/scene/SceneManager.h"

namespace Varek::View::MyPage {

PREFAB("Prefab/Varek/MyPage/HomeTerrace", HomeTerrace);

}  // namespace Varek::View::MyPage
