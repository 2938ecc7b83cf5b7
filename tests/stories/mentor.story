# A pupil finds his teacher, greets him and claims what he has earned.
game
press SecondMenuButton/more_btn
press SecondMenuFrame/social
wait 0.5
press FriendsFrame/teachStu
wait 0.3
press FriendsFrame/be_teacher
tip TEACHER_STUDENT_TITILE27
press FriendsFrame/be_pupil
wait 1.5
text FriendsFrame/empty/dialogue FRAME_EMPTY_TIPS8
press FriendsFrame/teacherList
wait 0.3
type FriendsFrame/input_edit "Wendel"
# a talk brings him back to the first page, but what he has typed stays
server G2C_FRIEND_MESSAGE {"partner": {"roleId": 900024, "roleName": "Zora"}, "line": {"roleId": 900024}}
wait 1.5
text FriendsFrame/empty/dialogue FRAME_EMPTY_TIPS8
press FriendsFrame/teacherList
wait 0.3
press FriendsFrame/searchBtn
wait 0.6
text PlayerAllInfoFrame/name "Wendel"
press PlayerAllInfoFrame/return
wait 0.5
press FriendsFrame/Wendel/ask
sent C2G_TEACHER_ASK {"id": 900023}
wait 0.3
# he may ask others, too
text FriendsFrame/Wendel/ask LEGIONHINT51
wait 4
press FriendsFrame/myTeacher
wait 0.3
press FriendsFrame/respect
wait 0.3
text FriendsFrame/day TEACHER_STUDENT_TITILE29 1 1 1
press FriendsFrame/award_btn
wait 0.5
grey TeacherAwardFrame/row2/claim
press TeacherAwardFrame/row1/claim
wait 0.3
grey TeacherAwardFrame/row1/claim
back
wait 0.5
# greetings begin anew at midnight, also before his eyes
time 86400
wait 2
text FriendsFrame/day TEACHER_STUDENT_TITILE29 1 0 1
press FriendsFrame/leave
press ConfirmFrame/ok
wait 0.3
hidden FriendsFrame/leave
# asked on his card, the next teacher says yes there, too
press FriendsFrame/teacherList
wait 0.3
type FriendsFrame/input_edit "Wendel"
press FriendsFrame/searchBtn
wait 0.6
press PlayerAllInfoFrame/applyTeacher_btn
wait 5
hidden PlayerAllInfoFrame/applyTeacher_btn
