game
unlocked FIELD_FUNC_ENHANCE
wait 0.5
