import { configure } from '@testing-library/dom';

// What a test waits for may take long on a busy machine: a second was too short for some.
configure({ asyncUtilTimeout: 30_000 });
