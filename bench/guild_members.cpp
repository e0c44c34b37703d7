// The member list and the role panel of a guild with 100 members, filled again. Each should take less than 20 ms.
#include <benchmark/benchmark.h>

#include "bench/WholeGame.h"
#include "game/view/guild/member/GuildMemberListParts.h"
#include "game/view/guild/member/RoleConfigurationParts.h"

namespace Bench {

// Holds the two parts under test. The scene is registered under the same name that OpenScreen is
// given, so the two strings must agree.
struct GuildMembersBench : BaseController {
  WIRED(GuildMemberListParts, members);
  WIRED(RoleConfigurationParts, roles);
};
SCENE("GuildMembersBench", GuildMembersBench);

// User 1 is the guild's master and the other 99 are plain members. The total power rises from
// 1,000 to 100,000, and the character ids cycle through 1 to 3: user 2 gets 3 and user 3 gets 1.
static Ptr<GuildModel> GuildOfAHundred() {
  std::vector<GuildMemberInfo> members;
  for (int userId = 1; userId <= 100; userId++) {
    GuildMemberInfo member{.totalPower = 1000 * userId, .maxHp = 50'000};
    member.userData.userId = userId;
    member.userData.name = "Member";
    member.userData.gvgCharacterMstId = 1 + userId % 3;
    member.guildUserData.guildRoleMstId = userId == 1 ? guildMasterRole : guildMemberRole;
    members.push_back(member);
  }
  const auto guild = GuildModelFactory::Create(GuildDataRecord{.guildDataId = 1, .joinMember = 100});
  guild->SetGuildUserModelList(GuildUserModelFactory::CreateList(members));
  return guild;
}

// Opens the screen at the first call and keeps it for both cases, with a render device that draws
// nothing.
static GuildMembersBench& Lists() {
  static const Ref<GuildMembersBench> lists = [] {
    ComeHome(RenderDevice::Kind::Null);
    return OpenScreen<GuildMembersBench>("GuildMembersBench");
  }();
  return *lists;
}

// The guild is made beforehand, so only the filling of the list is timed.
static void FillMembers(benchmark::State& state) {
  auto& lists = Lists();
  const auto guild = GuildOfAHundred();
  for (auto _ : state) lists.members->Initialize(GuildMemberListParts::ViewType::ShowButton, *guild);
}
BENCHMARK(FillMembers)->Unit(benchmark::kMillisecond);

static void FillRoles(benchmark::State& state) {
  auto& lists = Lists();
  const auto guild = GuildOfAHundred();
  for (auto _ : state) {
    lists.roles->Initialize(guild);
    // Choosing a role is measured together with the filling. No member of this guild holds the
    // sub-master role.
    lists.roles->SetGuildRoleMemberButton(guildSubMasterRole);
  }
}
BENCHMARK(FillRoles)->Unit(benchmark::kMillisecond);

}  // namespace Bench

BENCHMARK_MAIN();
