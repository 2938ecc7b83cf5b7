#pragma once

void showOwnCity();  // turns the map of the nation war there
