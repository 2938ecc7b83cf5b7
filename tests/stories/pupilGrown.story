# A pupil who has all rewards hears that he can teach now.
hero level 62
keeps mentorship {"status": 1, "teacher": 2000017, "asPupil": {"points": 1200, "claimed": [1, 2, 3, 4, 5]}}
game
open FriendsFrame
wait 0.5
press FriendsFrame/teachStu
wait 0.5
press FriendsFrame/myTeacher
wait 0.3
press FriendsFrame/respect
wait 0.5
tip RESULT_TEACHER_GROWN
