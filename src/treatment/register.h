/*
 * Declares the one function that registers the components of the treatment.
 */
#pragma once
void RegisterTreatment();
