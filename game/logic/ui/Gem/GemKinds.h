#pragma once

#include "rules/equip/GemRules.h"

// The kinds of gems in the order in which the workshop shows them.
struct GemKindLook {
  GemKind kind;
  const char *name, *picture;
};
inline constexpr GemKindLook GEM_KINDS[] = {
    {ITEM_SUB_TYPE_EQUIP_DEF_STONE, "EQUIP_DEF_STONE", "zongSeBaoShi"},
    {ITEM_SUB_TYPE_EQUIP_NDEF_STONE, "EQUIP_NDEF_STONE", "zongSeBaoShi_b"},
    {ITEM_SUB_TYPE_EQUIP_SPEED_STONE, "EQUIP_SPEED_STONE", "ziSeBaoShi"},
    {ITEM_SUB_TYPE_EQUIP_CRITICAL_STONE, "EQUIP_CRITICAL_STONE", "yinSeBaoShi"},
    {ITEM_SUB_TYPE_EQUIP_CRI_ATT_STONE, "EQUIP_CRI_ATT_STONE", "jinSeBaoShi"},
    {ITEM_SUB_TYPE_EQUIP_NCRI_STONE, "EQUIP_NCRI_STONE", "yinSeBaoShi_b"},
    {ITEM_SUB_TYPE_EQUIP_DODGE_STONE, "EQUIP_DODGE_STONE", "qingSeBaoShi"},
    {ITEM_SUB_TYPE_EQUIP_BOUND_STONE, "EQUIP_BOUND_STONE", "qingSeBaoShi_b"},
    {ITEM_SUB_TYPE_EQUIP_SILENT_STONE, "EQUIP_SILENT_STONE", "ziLanBaoBhi"},
    {ITEM_SUB_TYPE_EQUIP_NSILENT_STONE, "EQUIP_NSILENT_STONE", "ziSeBaoShi_b"},
    {ITEM_SUB_TYPE_EQUIP_DECRI_STONE, "EQUIP_DECRI_STONE", "jinSeBaoShi_b"},
    {ITEM_SUB_TYPE_EQUIP_SKILL_STONE, "EQUIP_SKILL_STONE", "lanSeBaoShi"},
    {ITEM_SUB_TYPE_EQUIP_LOCK_STONE, "EQUIP_LOCK_STONE", "lanseBaoShi_b"},
    {ITEM_SUB_TYPE_EQUIP_SPECIAL_STONE1, "GEM_SHENG_DOU_SHI", "shenShi01"},
    {ITEM_SUB_TYPE_EQUIP_SPECIAL_STONE2, "GEM_XUE_YAO_SHI", "shenShi02"},
};
