#pragma once

void showPutItemFrame(int item, int most);  // lays so many on the hero's home page
