/*
 * Pairs each kind of gem with the text key and the pictures by which it is shown. The order of the
 * table is also the numbering: the compose window keeps an index into it as the chosen kind.
 */
#pragma once

#include "rules/equip/GemRules.h"

// The kinds of gems in the order in which the workshop shows them.
struct GemKindLook {
  // Used to look up the gems of this kind in the rules; the other fields are for display.
  GemKind kind;
  const char *name, *picture, *cell;  // the last one stands for its gems, whatever their level
};
// The compose window takes its number of kinds and the width of its strip from the size of this
// table, so a new row appears there without further changes.
inline constexpr GemKindLook GEM_KINDS[] = {
    {ITEM_SUB_TYPE_EQUIP_DEF_STONE, "EQUIP_DEF_STONE", "zongSeBaoShi", "item_60130"},
    {ITEM_SUB_TYPE_EQUIP_NDEF_STONE, "EQUIP_NDEF_STONE", "zongSeBaoShi_b", "item_60210"},
    {ITEM_SUB_TYPE_EQUIP_SPEED_STONE, "EQUIP_SPEED_STONE", "ziSeBaoShi", "item_60100"},
    {ITEM_SUB_TYPE_EQUIP_CRITICAL_STONE, "EQUIP_CRITICAL_STONE", "yinSeBaoShi", "item_60110"},
    {ITEM_SUB_TYPE_EQUIP_CRI_ATT_STONE, "EQUIP_CRI_ATT_STONE", "jinSeBaoShi", "item_60150"},
    {ITEM_SUB_TYPE_EQUIP_NCRI_STONE, "EQUIP_NCRI_STONE", "yinSeBaoShi_b", "item_60200"},
    {ITEM_SUB_TYPE_EQUIP_DODGE_STONE, "EQUIP_DODGE_STONE", "qingSeBaoShi", "item_60180"},
    {ITEM_SUB_TYPE_EQUIP_BOUND_STONE, "EQUIP_BOUND_STONE", "qingSeBaoShi_b", "item_60240"},
    {ITEM_SUB_TYPE_EQUIP_SILENT_STONE, "EQUIP_SILENT_STONE", "ziLanBaoBhi", "item_60170"},
    {ITEM_SUB_TYPE_EQUIP_NSILENT_STONE, "EQUIP_NSILENT_STONE", "ziSeBaoShi_b", "item_60190"},
    {ITEM_SUB_TYPE_EQUIP_DECRI_STONE, "EQUIP_DECRI_STONE", "jinSeBaoShi_b", "item_60220"},
    {ITEM_SUB_TYPE_EQUIP_SKILL_STONE, "EQUIP_SKILL_STONE", "lanSeBaoShi", "item_60160"},
    {ITEM_SUB_TYPE_EQUIP_LOCK_STONE, "EQUIP_LOCK_STONE", "lanseBaoShi_b", "item_60230"},
    {ITEM_SUB_TYPE_EQUIP_SPECIAL_STONE1, "GEM_SHENG_DOU_SHI", "shenShi01", "item_60250"},
    {ITEM_SUB_TYPE_EQUIP_SPECIAL_STONE2, "GEM_XUE_YAO_SHI", "shenShi02", "item_60251"},
};
