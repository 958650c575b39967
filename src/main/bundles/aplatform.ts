import '#platform/PlatCore';
