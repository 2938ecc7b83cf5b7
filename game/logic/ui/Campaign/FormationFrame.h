/*
 * Opens the window for learning, raising and using war formations.
 */
#pragma once

void showFormationFrame();
