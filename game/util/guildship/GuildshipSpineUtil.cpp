/*
 * Dresses a ship's skeleton by writing attachments to the slots of its rig, part by part. The
 * SetAllSpineSlot and SetSpineSlot calls differ in where the parts come from: a guild record, a
 * guild in battle or a single master. They end in SetPartSlots, which picks three bit masks, walks
 * the ornament table and leaves each slot to SetAttachment. Nothing is kept between calls; the
 * skeleton alone holds the result.
 */
#include "game/util/guildship/GuildshipSpineUtil.h"

#include <bit>

#include "engine/core/Log.h"
#include "game/model/gvg_battle/GvgBattleModel.h"

namespace Varek::Util::Guildship {

namespace {

using enum GuildShipPartsType;
using enum GuildshipSpineUtil::PartsType;
using Masks = std::array<int, 3>;  // FLT, PDLM, RTT

// One bit in the masks of one part. The same attachment goes to up to three slots, where slots[0]
// follows masks[0] and so on. A bit has a meaning only together with its part, as PartsA stands
// for other slots on Roof than on Body.
struct Ornament {
  GuildShipPartsType part;
  GuildshipSpineUtil::PartsType bit;
  const char* attachment;
  std::array<const char*, 3> slots;  // as the masks; a set may lack it
};

// The number at the end of a slot name doesn't follow the order of the masks: Body_Anchor3 belongs
// to the second and Body_Anchor2 to the third. So the names are written out and can't be built
// from an index.
constexpr Ornament ornaments[] = {
    {Roof,
     PartsA,
     "Roof_Roof_Cannon_Front_A",
     {"Roof_Roof_Cannon_Front_A", "Roof_Roof_Cannon_Front_A2", "Roof_Roof_Cannon_Front_A3"}},
    {Roof,
     PartsB,
     "Roof_Roof_Cannon_Back",
     {"Roof_Roof_Cannon_Back", "Roof_Roof_Cannon_Back2", "Roof_Roof_Cannon_Back3"}},
    {Roof, PartsC, "Roof_Cannon_Front_B", {"Roof_Cannon_Front_B", "Roof_Cannon_Front_B2", "Roof_Cannon_Front_B3"}},
    {Roof, PartsD, "Roof_Cannon_Front", {"Roof_Cannon_Front", "Roof_Cannon_Front2", "Roof_Cannon_Front3"}},
    {Roof,
     PartsE,
     "Roof_Mode1_Cannon_Back",
     {"Roof_Mode1_Cannon_Back", "Roof_Mode1_Cannon_Back2", "Roof_Mode1_Cannon_Back3"}},
    {Roof,
     PartsG,
     "Roof_Mode1_Twintower_Propeller01",
     {"Roof_Mode1_Twintower_Propeller01", "Roof_Mode1_Twintower_Propeller1", "Roof_Mode1_Twintower_Propeller2"}},
    {Roof,
     PartsH,
     "Roof_Mode1_Twintower_Propeller02",
     {"Roof_Mode1_Twintower_Propeller02", "Roof_Mode1_Twintower_Propeller3", "Roof_Mode1_Twintower_Propeller4"}},
    {Roof, PartsI, "Roof_Propeller", {"Roof_Propeller", "Roof_Propeller2", "Roof_Propeller3"}},
    {Roof,
     PartsJ,
     "Roof_Floater_L-Add-on-",
     {"Roof_Floater_L-Add-on-", "Roof_Floater_L-Add-on-2", "Roof_Floater_L-Add-on-3"}},
    {Roof,
     PartsK,
     "Roof_Floater_R-Add-on-",
     {"Roof_Floater_R-Add-on-", "Roof_Floater_R-Add-on-2", "Roof_Floater_R-Add-on-3"}},
    {Roof,
     PartsL,
     "Roof_Backparts_Propeller_L",
     {nullptr, "Roof_Backparts_Propeller_L2", "Roof_Backparts_Propeller_L3"}},
    {Roof,
     PartsM,
     "Roof_Backparts_Propeller_R",
     {nullptr, "Roof_Backparts_Propeller_R2", "Roof_Backparts_Propeller_R3"}},
    {Body, PartsA, "Body_Propeller_Side", {"Body_Propeller_Side", "Body_Propeller_Side3", "Body_Propeller_Side2"}},
    {Body, PartsB, "Body_Fin-Modiy-", {"Body_Fin-Modiy-", "Body_Fin-Modiy-3", "Body_Fin-Modiy-2"}},
    {Body, PartsC, "Body_Caudal_Fin", {"Body_Caudal_Fin", "Body_Caudal_Fin3", "Body_Caudal_Fin2"}},
    {Body, PartsD, "Body_Anchor", {"Body_Anchor", "Body_Anchor3", "Body_Anchor2"}},
    {Body, PartsE, "Body_Chain-Modiy-", {nullptr, "Body_Chain-Modiy-", nullptr}},
    {Body,
     PartsF,
     "Body_Thruster-Add-on-",
     {"Body_Thruster-Add-on-", "Body_Thruster-Add-on-3", "Body_Thruster-Add-on-2"}},
    {Attached,
     PartsA,
     "Attached_Lantern-Modiy-",
     {"Attached_Lantern-Modiy-2", "Attached_Lantern-Modiy-", "Attached_Lantern-Modiy-3"}},
    {Attached,
     PartsB,
     "Attached_Lantern_L-Add-on-",
     {"Attached_Lantern_L-Add-on-", "Attached_Lantern_L-Add-on-2", "Attached_Lantern_L-Add-on-3"}},
    {Attached,
     PartsC,
     "Attached_Lantern_R-Add-on-",
     {"Attached_Lantern_R-Add-on-", "Attached_Lantern_R-Add-on-2", "Attached_Lantern_R-Add-on-3"}},
};

// The roof's masks come to 0, 31 and 6592: PartsA to PartsE show in the second set, PartsG, H, I,
// L and M in the third, and PartsJ and PartsK in none.
constexpr Masks defaultRoof{0, PartsA | PartsB | PartsC | PartsD | PartsE, PartsG | PartsH | PartsI | PartsL | PartsM};
constexpr Masks defaultBody{0, PartsB | PartsC | PartsD | PartsE, PartsA};
constexpr Masks defaultAttached{0, PartsA, 0};

}  // namespace

void GuildshipSpineUtil::SetAllSpineSlot(Figure& skeleton, const GuildShipDataRecord& record) {
  for (const auto type : kindsOfShipParts)
    SetPartSlots(skeleton, type,
                 GuildShipPartsMstModelRepository::GetByGuildShipPartsMstId(ShipPartsMstIdOf(record, type)));
}

void GuildshipSpineUtil::SetAllSpineSlot(Figure& skeleton, const Model::GvgBattle::GvgBattleGuildModel* model) {
  SetAllSpineSlot(skeleton, ShipOf(model));
}

GuildShipDataRecord GuildshipSpineUtil::ShipOf(const Model::GvgBattle::GvgBattleGuildModel* model) {
  GuildShipDataRecord ship;
  if (!model) return ship;
  ship.shipPartsBodyMstId = model->ShipPartsBodyMstId();
  ship.shipPartsRoofMstId = model->ShipPartsRoofMstId();
  ship.shipPartsAttachedMstId = model->ShipPartsAttachedMstId();
  return ship;
}

void GuildshipSpineUtil::SetSpineSlot(Figure& skeleton, const GuildShipPartsMstModel& model) {
  if (!model) return Log::Error("GuildShipPartsMstModelがNullなので、設定できません。");
  // A kind outside kindsOfShipParts is refused before the skeleton is touched.
  if (!std::ranges::count(kindsOfShipParts, model.PartsType()))
    return Log::Error("設定されていないPartsTypeです。\nId:{}\nGuildShipPartsType:{}", model->guildShipPartsMstId,
                      model.PartsType() == Series ? "Series" : std::to_string(model->partsType));
  SetPartSlots(skeleton, model.PartsType(), model);
}

void GuildshipSpineUtil::SetPartSlots(Figure& skeleton, GuildShipPartsType type, const GuildShipPartsMstModel& model) {
  // The choice is made once for all three masks, so a zero in a master's mask stays zero and
  // doesn't fall back to the default.
  const Masks masks = model ? Masks{model->fltParam, model->pdlmParam, model->rttParam}
                            : ByPartsType(type, defaultRoof, defaultBody, defaultAttached);
  // Slots whose bit is off are visited too, so that a change of parts also reaches what the former
  // part showed. The null test has to come first, since a string_view can't be made from a null
  // pointer. For the default roof, the 2 of PartsB is in 31 but not in 0 or 6592, so only
  // Roof_Roof_Cannon_Back2 gets the attachment.
  for (size_t set = 0; set < masks.size(); set++)
    for (const Ornament& ornament : ornaments)
      if (ornament.part == type && ornament.slots[set])
        SetAttachment(skeleton, masks[set], ornament.bit, ornament.slots[set], ornament.attachment);

  constexpr std::array capital{"Flt", "Pdlm", "Rtt"}, small{"flt", "pdlm", "rtt"};
  for (size_t set = 0; set < masks.size(); set++)
    Log::Debug("{} {}Byte:{}", ByPartsType(type, "Roof", "Body", "Attached"), (type == Roof ? capital : small)[set],
               masks[set]);
}

void GuildshipSpineUtil::SetAttachment(Figure& skeleton, int param, PartsType type, std::string_view slotName,
                                       std::string_view attachmentName) {
  if (!(param & type)) return void(skeleton.SetAttachment(slotName, ""));
  // The letter comes from the place of the bit, so type must be a single one: PartsE is 16, with
  // four zeros below its bit, and 'A' + 4 is 'E'.
  Log::Debug("Param:{}\nPartsType:Parts{:c}\nSlotName:{}\nAttachmentName:{}", param,
             'A' + std::countr_zero(static_cast<unsigned>(type)), slotName, attachmentName);
  skeleton.SetAttachment(slotName, attachmentName);
}

}  // namespace Varek::Util::Guildship
