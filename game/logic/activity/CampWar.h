#pragma once

// The two camps of the camp war: the queen's, and the witch's.
enum CampWarSide { NVWANG = 1, MONV = 2 };
