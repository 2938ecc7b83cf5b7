#pragma once

// Whether the hero can pay for fights or sweeps. When not, the player is told and shown where to get more.
bool hasSweepTickets(int needed);
