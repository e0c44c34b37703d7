#include "game/view/gacha/GachaAnimationBeforeResultController.h"
