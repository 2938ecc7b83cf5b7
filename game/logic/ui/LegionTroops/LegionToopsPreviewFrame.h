/*
 * Opens the preview of one route, counted from 1.
 */
#pragma once

void showLegionToopsPreviewFrame(int route);
