#pragma once

// What pupils (opTeacher::STATUS_STUDENT) or teachers get for the points of all their days.
void showTeacherAwardFrame(int type);
