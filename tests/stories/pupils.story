# A teacher takes a pupil, greets him, claims a reward and sends the pupil away.
hero level 62
game
open FriendsFrame
wait 0.5
press FriendsFrame/teachStu
wait 0.3
press FriendsFrame/be_teacher
press ConfirmFrame/ok
wait 5
press FriendsFrame/invateList
wait 0.3
press FriendsFrame/row1/agree
sent C2G_TEACHER_ANSWER {"result": 1}
wait 0.3
press FriendsFrame/studentList
wait 0.3
press FriendsFrame/row1/greet
press FriendsFrame/row1/greet
wait 0.5
press FriendsFrame/row1/greet
tip RESULT_TEACHER_DAY
shown FriendsFrame/award_btn/btnTips
press FriendsFrame/award_btn
wait 0.5
press TeacherAwardFrame/row1/claim
wait 0.5
grey TeacherAwardFrame/row1/claim
back
wait 0.5
hidden FriendsFrame/award_btn/btnTips
press FriendsFrame/row1/kickout
question TEACHER_STUDENT_CONTENT5 "Falk"
press ConfirmFrame/ok
wait 1.5
text FriendsFrame/empty/dialogue FRAME_EMPTY_TIPS7
