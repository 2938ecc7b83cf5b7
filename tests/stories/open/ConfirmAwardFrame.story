game
open ConfirmAwardFrame
