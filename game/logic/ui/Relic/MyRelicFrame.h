#pragma once

struct RelicPlace;
void showMyRelicFrame(const RelicPlace& place);  // one mine: whose it is, and what the hero can do there
