#pragma once

void showSoltMachineMultFrame();  // what ten spins of the slot machine bring, as soon as it comes
