/*
 * Numbers the thread categories; 5 stays free between Etc and GuildRecruit.
 */
#pragma once
#include "engine/data/Record.h"
#include "game/Varek.h"

namespace Varek::Model::Bbs {

ENUM(BbsThreadCategoryType, Undefined, Reserved, Strategy, Recruitment, Etc, GuildRecruit = 6, GuildJoin)

}  // namespace Varek::Model::Bbs
